/** The outside mall's client library. Only its own app can close the web view, so this one says that it would. */
const closeWebView = () => (document.body.textContent = '授权成功，页面已关闭')

Object.assign(window, { Baichuan: { closeWebView } })
