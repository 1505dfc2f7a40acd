/*
 * Answers the comparison of versions and, for a single model, its summary, pictures, power curve
 * and story. Each handler first turns an id of the query into a model or a version and then builds
 * its answer from that model's own data. The single-model handlers refuse an id that fits nothing,
 * while the comparison just skips it. Nothing is kept between calls.
 */
import { refuse, type Area, type Call } from '../../call.ts'
import { comparedPictures, pictureGroups } from '../../data/model-pictures.ts'
import { parametersOf } from '../../data/parameters.ts'
import { modelOf, vehiclePicture, versionOf, type Model } from '../../data/vehicles.ts'
import { Chance } from '../../drawings/chance.ts'

/**
 * Comparison, pictures, curves and stories of the models in `data/vehicles.ts`, whose ids begin with 1010.
 * Refused: the pictures of 1017, the curve and story of 1015. The story of 1011 is light, of 1012 dark, of 1013 short.
 */
const versionsIn = (ids = '') =>
  ids.split(',').flatMap(id => versionOf(id) ?? versionOf(modelOf(id)?.versions[0].carId) ?? [])

/**
 * An id may name a version or a model, and a model stands for its first version. Ids that fit
 * neither drop out, so the answer can be shorter than the query; order and duplicates stay.
 */
const compare = ({ query }: Call) =>
  versionsIn(query.ids).map(({ model, version }) => ({
    carId: version.carId,
    carName: version.goodsCarName,
    goodId: model.goodId,
    goodName: model.goodName,
    goodPic: vehiclePicture(model.goodId),
    goodPrice: String(Number(version.goodPrice)),
    brandInfo: model.brand,
    attr: [
      { name: '参数配置', list: parametersOf(model, version) },
      { name: '经销商备注', list: [] },
    ],
  }))

function summary({ query }: Call) {
  const model = modelOf(query.goodId)
  if (!model) return refuse(404, '没有找到这款车')
  const { goodId, electric, volume } = model
  // The summary speaks for the first version only, even where later versions of the model differ.
  const parameters = parametersOf(model, model.versions[0])
  const valueOf = (name: string) => parameters.find(parameter => parameter.name === name)?.value
  // Cuts just the tail behind the last digit or dot, so "155 kg" becomes "155". A parameter that
  // the model lacks stays undefined.
  const figure = (name: string) => valueOf(name)?.replace(/[^\d.]+$/, '')
  // Goes into groups 0 and 2 alike, so both tell the same. The endurance runs from 90 to 160 by
  // the id: 1010 % 8 is 2, which gives "110".
  const source = electric
    ? { goodBatterySpecification: '72V 32Ah', goodEndurance: String(90 + (goodId % 8) * 10) }
    : { goodVolume: String(volume), goodOilBox: figure('油箱容量') }
  const listData = [
    {
      groupType: 0,
      simpleAttribute: [
        {
          ...source,
          goodType: valueOf('车辆类型'),
          energyType: electric ? '电动' : '汽油',
          goodMaxPower: figure('最大功率'),
          goodAllWeight: figure('整备质量'),
        },
      ],
    },
    {
      groupType: 1,
      groupName: '外观尺寸',
      appearance: [
        {
          img: { imgOrgUrl: vehiclePicture(goodId) },
          length: figure('长'),
          width: figure('宽'),
          high: figure('高'),
          goodSaddleHigh: figure('座高'),
          goodClearance: figure('离地间隙'),
        },
      ],
    },
    {
      groupType: 2,
      groupName: '动力系统',
      power: [
        {
          ...source,
          goodCylinder: valueOf('缸数'),
          goodMaxPower: figure('最大功率'),
          goodCoolDown: valueOf('冷却方式'),
          goodEnvStandard: valueOf('环保标准'),
        },
      ],
    },
    {
      groupType: 3,
      groupName: '传动系统',
      transfer: [
        {
          goodSpeedMode: valueOf('变速器型式'),
          goodClutchMode: valueOf('离合器型式'),
          goodDriveType: valueOf('传动方式'),
        },
      ],
    },
    {
      groupType: 4,
      groupName: '车轮与制动',
      wheel: [
        {
          goodFrontWheel: valueOf('前轮规格'),
          goodBackWheel: valueOf('后轮规格'),
          goodFrontBrake: valueOf('前制动系统'),
          goodRearBrake: valueOf('后制动系统'),
          goodFrontSuspension: valueOf('前悬挂系统'),
          goodRearSuspension: valueOf('后悬挂系统'),
        },
      ],
    },
  ]
  return { listData }
}

/** As a test bench would have measured it, every 50 turns. */
function curve({ query }: Call) {
  // Takes the id of a version or of a model. The fallback object keeps the destructuring from
  // failing when neither is found, and the next line refuses that case.
  const { model } = versionOf(query.id) ?? { model: modelOf(query.id) }
  if (!model || model.goodId === 1015) return refuse(404, '这款车还没有实测')
  const chance = new Chance(`curve ${model.goodId}`)
  // A volume below 100 counts as 100, so a model without a real volume still gets a curve, with a
  // peak of 11. A volume of 250 gives 27.5.
  const peak = Math.max(model.volume, 100) * 0.11
  // Runs from 2500 to 9950. The three lists belong together by index and must keep one length.
  const rpmList = Array.from({ length: 150 }, (_, index) => 2500 + index * 50)
  // A parabola with its top at 6800, plus a ripple scaled to 0.4 % of the peak. With a peak of
  // 27.5 it starts at about 21.9.
  const nmList = rpmList.map(rpm =>
    Number((peak * (1 - ((rpm - 6800) / 9500) ** 2) + chance.next() * peak * 0.004).toFixed(1)),
  )
  // Power is derived from the rounded torque at the same index, so the two curves agree: 27.5 at
  // 6800 gives 26.6.
  const psList = rpmList.map((rpm, index) => Number(((nmList[index] * rpm) / 7024).toFixed(1)))
  return {
    carName: `${model.brand.brandName} ${model.goodName}`,
    powerHourseVO: { horsepowerExcel: JSON.stringify({ rpmList, psList, nmList }) },
  }
}

/**
 * The size goes behind the ending, as in `story-1011-1.png?_750_500`. The third picture of a story
 * has none, so pages also meet an address without a size.
 */
const scene = (name: string | number, size = '') => ({ imgUrl: `/static/img/scene/story-${name}.png${size}` })

const introduction = ({ goodName }: Model) => `
  <h2 class="ql-align-center">为远方而生</h2>
  <p>${goodName}的每一处设计都从<strong>一次长途</strong>开始：坐得久，看得清，停得稳。</p>
  <p><br></p>
  <p class="ql-align-center"><img src="/static/img/scene/road-${goodName}.png"></p>
  <ol><li>全车轻量化，市区掉头不费力</li><li>长行程减震，坑洼也从容</li></ol>
  <p class="ql-align-right"><span class="ql-size-small" style="color: rgb(136, 136, 136);">图片仅供参考</span></p>`

function modelStory({ query }: Call) {
  const model = modelOf(query.modelId)
  if (!model || model.goodId === 1015) return refuse(404, '这款车还没有故事')
  const { goodId, goodName } = model
  const cover = { imageInfoList: [{ imgUrl: `${vehiclePicture(goodId)}?_600_400` }], videoUrl: '', content: '' }
  // The short story has neither `backColor` nor `introduce`, so a page must do without both
  // fields.
  if (goodId === 1013) return { introducePartList: [cover] }
  // The dark story has an empty introduction. The parts below differ on purpose in shape: cover,
  // video with text, several pictures with blank text, one tall picture.
  return {
    backColor: goodId === 1012 ? '#14161c' : goodId === 1011 ? '#fff' : '#e9eef5',
    introduce: goodId === 1012 ? '' : introduction(model),
    introducePartList: [
      cover,
      {
        imageInfoList: [],
        videoUrl: `/static/video/${goodId}.mp4`,
        content: `<p><strong>${goodName}，出发。</strong></p><p>清晨五点的山路，第一道光落在油箱上。</p>`,
      },
      {
        imageInfoList: [scene(`${goodId}-1`, '?_750_500'), scene(`${goodId}-2`, '?_750_500'), scene(`${goodId}-3`)],
        videoUrl: '',
        content: '<p> <br></p>',
      },
      {
        imageInfoList: [scene(`${goodId}-4`, '?_750_900')],
        videoUrl: '',
        content: '<p>从城市到山野，只差一脚油门。</p>',
      },
    ],
  }
}

const groupsOf = (id: string) => {
  const model = modelOf(id)
  // An unknown id gets the same refusal as 1017, with code 500 where the other handlers answer
  // 404.
  return model && model.goodId !== 1017 ? pictureGroups(model) : refuse(500, '图片正在整理，请稍后再来')
}

export const calls: Area = {
  'GET carport/wap/goods/info/v2/compare/list': compare,
  'GET carport/goods/compare/image': ({ query }) =>
    versionsIn(query.carIds).flatMap(({ model, version }) => comparedPictures(model, version.carId)),
  'GET carport/goods/v2/imgs/groupByType': ({ query }) => groupsOf(query.goodId),
  'GET web/fetchModelImages': ({ query }) => groupsOf(query.goodId),
  'GET web/fetchGoodsAttributes': summary,
  'GET web/fetchHorsepowerCurve': curve,
  'GET web/fetchModelStory': modelStory,
}
