export { encodeMobile, isInvalidMobile, mobileComplaint } from './mobile'
