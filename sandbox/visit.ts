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

/** The same for the rider who is a certified creator. */
export const creatorSession = {
  user: JSON.stringify({
    uid: 1002,
    token: 'token-of-weilan',
    username: 'weilan',
    nickname: '蔚蓝骑行日记',
    mobile: '13800000002',
    certifyList: [{ type: '2', status: 1, level: 1, certifyName: '长途旅行创作者' }],
  }),
  token: 'token-of-weilan',
}

export const sessionOf = (who?: boolean | 'creator') => (who === 'creator' ? creatorSession : riderSession)
