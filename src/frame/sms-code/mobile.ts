export const isInvalidMobile = (mobile: string | number) => !/^1[3-9]\d{9}$/.test(String(mobile))

/** A number as the main API expects it when a code is sent or checked: plain. */
export const encodeMobile = (mobile: string) => mobile

/** What to tell the reader about a number that can't be used; empty when it can. */
export function mobileComplaint(mobile: string) {
  if (!mobile) return '请输入手机号码'
  return isInvalidMobile(mobile) ? '手机号码输入错误，请重新输入' : ''
}

/** "138****0001". What is no whole number stays as it is. */
export const maskMobile = (mobile: string) => mobile.replace(/(\d{3})\d{4}(\d{4})/, '$1****$2')
