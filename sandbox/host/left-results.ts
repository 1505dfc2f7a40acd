/** Screens of the app that leave their result in storage, where the page below reads it. */
const results: Record<string, () => void> = {
  '/business-search': () =>
    sessionStorage.setItem(
      'businessSearchList',
      JSON.stringify([
        { id: 8003, name: '北野机器人浦东3店', address: '上海市浦东新区文三路134号' },
        { id: 8004, name: '苍狼谷机器人浦东4店', address: '上海市浦东新区中山北路141号' },
      ]),
    ),
  '/edit-information': () =>
    localStorage.setItem('editInformation', JSON.stringify({ userName: '周行', mobile: '13500000000' })),
}

export const leaveResult = (address: string) => results[new URL(address, location.href).pathname]?.()
