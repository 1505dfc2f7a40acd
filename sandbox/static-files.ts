/**
 * Small fixed contents, kept in memory and looked up by their whole path. plugin.ts compares the
 * decoded path without its query, so "/static/download.html?from=a" finds this page too. The
 * page's download link points to a key of the same table, and both have to change together. Its
 * icon isn't in the table: addresses below "/static/img/" are drawn by plugin.ts.
 */
const page = `<!doctype html>
<html lang="zh-CN">
<head>
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width, initial-scale=1">
  <title>下载Velorn App</title>
  <style>
    body { display: flex; flex-direction: column; align-items: center; justify-content: center; min-height: 100vh; margin: 0; background: #f5f6f8; color: #1f2329; font-family: -apple-system, 'PingFang SC', 'Noto Sans CJK SC', sans-serif }
    img { width: 96px; border-radius: 22px }
    a { padding: 14px 36px; border-radius: 26px; background: #e5332c; color: #fff; text-decoration: none }
  </style>
</head>
<body>
  <img src="/static/img/icon.png" alt="">
  <h1>Velorn</h1>
  <a href="/static/velorn.apk" download>下载Android版</a>
</body>
</html>`

/**
 * The content is a line of text under the type of an Android package, enough to try the download
 * but nothing a phone could install.
 */
const appPackage = (name: string) => ({ type: 'application/vnd.android.package-archive', content: `${name}的安装包` })

/** What the web site's host keeps beside the program: the download page for desktops, the packages, and what testers of the offline page need. */
export const staticFiles: Record<string, { type: string; content: string }> = {
  '/static/download.html': { type: 'text/html', content: page },
  '/static/velorn.apk': appPackage('Velorn'),
  '/static/brennic.apk': appPackage('Brennic'),
  '/static/versions.json': { type: 'application/json', content: '{"code":0,"msg":"","data":{"version":"1.0.12"}}' },
  '/static/js/debug-console.js': { type: 'text/javascript', content: 'window.VConsole = class {}' },
  '/static/cloud-video.css': { type: 'text/css', content: '.cloud-video { letter-spacing: 1px }' },
}
