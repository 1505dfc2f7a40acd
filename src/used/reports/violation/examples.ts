import { sitePicture } from '@/frame/ui/site-pictures'

export interface EvidenceExample {
  title: string
  pictures: string[]
}

const example = (title: string, ...names: string[]): EvidenceExample => ({
  title,
  pictures: names.map(name => sitePicture(`assets/report/example-${name}.png`)),
})

/** By violation code. For identity theft the answer whether it is the reporter's own data follows the code. */
export const exampleEnum: Record<string, EvidenceExample | undefined> = {
  101: example('车型不符的凭证示例', 'listing', 'model'),
  109: example('款型不符的凭证示例', 'listing', 'model'),
  103: example('低价引流的凭证示例', 'listing', 'price'),
  105: example('卖家无车的凭证示例', 'listing', 'sold'),
  2041: example('本人信息被盗用的凭证示例', 'listing', 'original'),
}
