/** What an earlier visit of the stand-in servers' rider has left in the browser's storage. */
export const riderSession = {
  user: JSON.stringify({
    uid: 1001,
    token: 'token-of-rider',
    username: 'rider',
    nickname: '山路十八弯',
    mobile: '13800000001',
  }),
  token: 'token-of-rider',
}
