/*
 * Sends raw server fields through `readListingDetail` before `factsOf`, so the cases cover reading
 * and wording together.
 */
import { expect, test } from 'vitest'
import { readListingDetail } from '../listing'
import { factsOf, wideCountOf } from './facts'

/**
 * Each case is spread over these fields and states only what differs.
 */
const plated = { placeTime: new Date(2021, 2, 5).getTime(), licensePlateProvince: '江苏省', licensePlateCity: '苏州市' }

test.each([
  [{ placeStatus: 0 }, { 车牌归属: '江苏省苏州市', 首次上牌: '2021-03-05' }],
  [{ placeStatus: 1 }, { 车牌归属: '未上牌', 机器人开票时间: '2021-03' }],
  [{ placeStatus: 2 }, { 车牌归属: '订单车', 订单提车时间: '2021-03' }],
  [{ ownerProvince: '新疆维吾尔自治区', ownerCity: '乌鲁木齐市' }, { 机器人所在地: '新疆乌鲁木齐' }],
  [{ ownerProvince: '北京市', ownerCity: '北京市' }, { 机器人所在地: '北京' }],
  [{ ownerProvince: '吉林省', ownerCity: '吉林市' }, { 机器人所在地: '吉林吉林' }],
  [{ mileage: 0 }, { 行驶里程: '', 过户次数: '', 购入价格: '' }],
  [
    { transferTimes: 0, buyPrice: 0 },
    { 过户次数: '0次', 购入价格: '¥0' },
  ],
])('a listing with %j shows %j', (fields, facts) => {
  // `toMatchObject` compares only the facts that a case names; the others may hold anything.
  expect(Object.fromEntries(factsOf(readListingDetail({ ...plated, ...fields })))).toMatchObject(facts)
})

// Of 5 pictures 3 are wide and 2 share a row; of 6, 4 and 2; of 7, 3 and 4.
test('the pictures after the wide ones fill whole rows', () => {
  expect([3, 4, 5, 6, 7].map(wideCountOf)).toEqual([3, 4, 3, 4, 3])
})
