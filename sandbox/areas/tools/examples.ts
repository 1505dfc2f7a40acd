import type { Example } from '../../call.ts'

const rentalStates = [
  '等待付款',
  '等待商家接单',
  '下单完成',
  '用车中',
  '租期最后一天',
  '提前还车',
  '订单完成',
  '订单取消',
  '订单不存在',
]

export const examples: Example[] = [
  ...rentalStates.map((shows, at): Example => ({
    address: `/my-order-rent-car/ZC${20260001 + at}`,
    shows,
    as: 'android',
    loggedIn: true,
  })),
  { address: '/my-order-rent-car?orderNum=ZC20260003', shows: '从订单列表打开', loggedIn: true },
  { address: '/oil-consumption/calculation-instructions', shows: '油耗计算说明' },
  { address: '/oil-consumption/fuel-consumption-record', shows: '本次油耗计算说明' },
  { address: '/oil-consumption/refueling-record', shows: '油耗记录使用提示' },
  { address: '/Insurance/commercial-insurance', shows: '保险服务', as: 'android' },
  { address: '/illegal-inquiry/illegal-list', shows: '违章查询已停止' },
  { address: '/sos', shows: '圈友通讯录' },
]
