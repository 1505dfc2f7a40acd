/*
 * Holds the form for applying to lead a circle: its empty state, its checks and its conversion for
 * the request. The fields stay as the reader typed them until `asSent` turns the age and the
 * mobile number into numbers, so the checks should pass before it is called. Two small helpers
 * supply the picked city and the circle's name.
 */
import { firstComplaint } from '@/frame/form/checks'
import { formatPlace } from '@/frame/format'
import { returnedPick } from '@/frame/places/area-pick'
import { isInvalidMobile } from '@/frame/sms-code/mobile'

export interface Application {
  realName: string
  age: string
  mobile: string
  wechatName: string
  address: string
  /** 1 to 4 */
  profession: number | undefined
  /** 1 yes, 0 no */
  managerExpression: number | undefined
  haveDezurWork: number | undefined
  communityForum: string
  applyReason: string
}

/**
 * Choices start as undefined because 0 is a real answer, "no". For the same reason the checks
 * compare them with undefined and don't use `!`.
 */
export const emptyApplication: Application = {
  realName: '',
  age: '',
  mobile: '',
  wechatName: '',
  address: '',
  profession: undefined,
  managerExpression: undefined,
  haveDezurWork: undefined,
  communityForum: '',
  applyReason: '',
}

/**
 * Presence is checked before form, so an empty mobile number is reported as missing and not as
 * wrong. An age of '' parses to NaN, which is not above 0 and so fails. A reason of 19 characters
 * is refused, one of 20 passes.
 */
export const complaintAbout = (form: Application) =>
  firstComplaint([
    [!form.realName, '请输入真实姓名'],
    [!(parseInt(form.age) > 0), '请输入年龄'],
    [!form.mobile, '请输入手机号码'],
    [isInvalidMobile(form.mobile), '手机号码输入错误，请重新输入'],
    [!form.wechatName, '请输入微信号'],
    [!form.address, '请选择你的城市'],
    [form.managerExpression === undefined, '请选择社群管理经验'],
    [form.haveDezurWork === undefined, '请选择您工作从事的行业是否和机器人相关'],
    [!form.communityForum, '请至少列举一个论坛或社区'],
    [!form.applyReason, '请输入理由'],
    [form.applyReason.length < 20, '理由最少字数20'],
  ])

/** The server takes the age and the mobile number as numbers. */
export const asSent = (form: Application) => ({ ...form, age: parseInt(form.age), mobile: Number(form.mobile) })

/** The city that was picked for the form. */
export function pickedCity() {
  // Without a returned pick both names are undefined, and `formatPlace` gets them as such.
  const { provinceName, cityName } = returnedPick() ?? {}
  return formatPlace([provinceName, cityName])
}

/** Some openers encode the circle's name twice. */
export function decodedName(name: string) {
  // `decodeURIComponent` throws on a stray percent sign, as in '50%'. Such a name is taken as
  // already decoded and returned unchanged.
  try {
    return decodeURIComponent(name)
  } catch {
    return name
  }
}
