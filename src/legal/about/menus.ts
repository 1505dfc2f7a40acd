/**
 * Holds the rows of the about menus, one a fixed list and one built from the app's name. Both
 * spread the same `agreements`, so a change to those two rows shows in either menu. A row may lack
 * an `event`, so code that tracks a tap has to allow for that.
 */
export interface MenuRow {
  label: string
  path: string
  event?: string
}

export const versionHistoryPath = '/function'

const agreements: MenuRow[] = [
  { label: '用户协议', path: '/useragreement', event: 'A_50207000972' },
  { label: '隐私协议', path: '/privacy', event: 'A_50207001556' },
]

export const newerMenu: MenuRow[] = [
  { label: '证照信息', path: '/business', event: 'A_50207002548' },
  ...agreements,
  { label: '第三方共享个人信息清单', path: '/third-party-sdk-new' },
  { label: '应用权限说明', path: '/application-permission-description' },
]

/** The maker's other apps have no version history. */
export const olderMenu = (name: string): MenuRow[] => [
  { label: `关于${name}`, path: '/about-velorn', event: 'A_50207000970' },
  ...(name === 'Velorn' ? [{ label: '功能介绍', path: versionHistoryPath, event: 'A_50207000971' }] : []),
  ...agreements,
  // The statistics count these two rows as one event.
  { label: '商务合作', path: '/business-cooperation', event: 'A_50207000973' },
  { label: '联系我们', path: '/link-our', event: 'A_50207000973' },
  { label: '人员招募', path: '/join-us' },
]
