import { refuse, remember, type Area, type Call } from '../call.ts'

export interface Account {
  uid: number
  token: string
  username: string
  nickname: string
  avatar: string
  mobile: string
  gender: number
  province: string
  city: string
  followees: number
}

/** Log in as "rider" with the password "123456", or by the number 13800000001 with the code 123456. */
const accountsOf = remember((): Account[] => [
  {
    uid: 1001, token: 'token-of-rider', username: 'rider', nickname: '山路十八弯', avatar: '/static/img/avatar/1001.png',
    mobile: '13800000001', gender: 1, province: '上海市', city: '上海市', followees: 4,
  },
])

/** The logged-in reader behind a call. */
export const readerOf = (call: Call) => accountsOf(call).find(({ token }) => token === call.token)

export const accounts: Area = {
  'GET web/fetchPersonalInfo': call => readerOf(call) ?? refuse(401, '请重新登录'),
  'POST web/trackEvent': () => null,
}
