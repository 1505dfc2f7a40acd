import { receive } from './calls'
import { notice } from './panel'

/** The mini program around the page takes its calls and says what it would show. */
const take = (operation: string) => (value: object) => {
  receive(operation, [JSON.stringify(value)])
  notice(`小程序 ${operation} ${JSON.stringify(value)}`)
}

export const miniProgram: NonNullable<Window['uni']> = {
  navigateTo: take('navigateTo'),
  navigateBack: take('navigateBack'),
  switchTab: take('switchTab'),
  postMessage: take('postMessage'),
}
