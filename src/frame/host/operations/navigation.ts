import { send } from '../send'

/** What a page says to open a native screen; other fields travel as they are. */
export interface NavigationTarget {
  /** The relation type, such as "url_router_link" or "person_detail". */
  type: string
  id?: string | number
  name?: string
  subject?: string
  content?: string
  relatedType?: string | number
  relatedId?: string | number
  link?: string | number
  jumpUrl?: string
  urlParam?: object
}

export type AccountScreen =
  | 'mobile'
  | 'avatar'
  | 'wechat'
  | 'gender'
  | 'update_collection_account'
  | 'collection_account'
  | 'bind_bank_card'
  | 'bind_rp_and_card'
  | 'feedback'
  | 'type_change_phone_number'

/** Native screens and other web views. */
export const navigationOperations = {
  /** Opens an address in a new web view. */
  open: (address: string, title = 'Velorn') => send('open', address, title),

  navigate(target: NavigationTarget) {
    return send('navigate', {
      relationType: target.type,
      id: target.id,
      name: target.name || target.subject || '',
      content: target.name || target.content || '',
      relatedType: '',
      relatedId: '',
      link: '',
      jumpUrl: '',
      urlParam: {},
      ...target,
    })
  },

  /** Answered on `messageRelease`. */
  navigateByEnergy: (screen: { type: AccountScreen; bandPageType?: 1; feedType?: '7'; titleStr?: string }) =>
    send('navigateByEnergy', screen),
  /** 6: the application to own a circle; 7: the creator certification. */
  navigateRealPersonCertification: (reason: { sourceType: 6 | 7 }) => send('navigateRealPersonCertification', reason),
  /** The message centre; answered on `messageRelease`. */
  messageInteraction: (message: { type: 'update'; relationType: 'message_detail' }) =>
    send('messageInteraction', message),

  jumpApplet: (path: string) => send('jumpApplet', path),
  launchEmallMiniProgram: () => send('launchEmallMiniProgram'),
  launchEmallMiniProgramWithUrl: (page: { jumpUrl: string }) => send('launchEmallMiniProgramWithUrl', page),
  /** Opens an address inside the maker's other app. */
  openOtherAppUrlRouter: (page: { appUrlRouter: string }) => send('openOtherAppUrlRouter', page),
}
