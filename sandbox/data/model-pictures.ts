/*
 * Lists a model's pictures by building their addresses from the names of its parts. One table of
 * kinds serves both the full gallery and the shorter, gappy list for comparing vehicles.
 */
import { vehiclePicture, type Model } from './vehicles.ts'

/**
 * The name becomes a file in a folder called after the model: `1010.png` turns into `1010/车头.png`.
 */
const picture = (goodId: number, name: string) => vehiclePicture(goodId).replace('.png', `/${name}.png`)

/**
 * Order matters: `comparedPictures` takes the first two kinds by position and the first five parts
 * of the second.
 */
const kinds: { type: string; name: string; parts: string[] }[] = [
  {
    type: '1',
    name: '外观',
    parts: ['正侧', '前侧45度', '后侧45度', '车头', '车尾', '大灯', '油箱', '座垫', '尾灯', '前轮', '后轮'],
  },
  {
    type: '2',
    name: '细节',
    parts: [
      '仪表',
      '左把手',
      '右把手',
      '发动机',
      '排气',
      '前制动',
      '后制动',
      '链条',
      '钥匙孔',
      '脚踏',
      '后视镜',
      '边撑',
      '铭牌',
    ],
  },
  { type: '3', name: '官方图', parts: ['海报', '行驶', '静态', '车主秀'] },
]

/** Every third model has no official pictures. Those of details come without the viewer's own size. */
export const pictureGroups = ({ goodId }: Model) =>
  kinds.map(({ type, name, parts }) => ({
    name,
    type,
    typeName: name,
    imgList:
      type === '3' && goodId % 3 === 0
        ? []
        : parts.map(part => {
            const address = picture(goodId, part)
            return { imgUrl: address, imgOrgUrl: `${address}?original`, value: type === '2' ? undefined : address }
          }),
  }))

/** Makers leave out a picture here and there. */
export const comparedPictures = ({ goodId }: Model, carId: number) =>
  kinds[0].parts
    .concat(kinds[1].parts.slice(0, 5))
    .filter((_, index) => (goodId + index) % 7)
    .map(tag => ({ carId, tag, imgUrl: picture(goodId, tag), imgOrgUrl: picture(goodId, tag) }))
