export { checkMobileRegistered, sendSmsCode } from './api'
export { encodeMobile, isInvalidMobile, mobileComplaint } from './mobile'
