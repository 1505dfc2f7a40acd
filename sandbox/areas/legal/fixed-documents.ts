/*
 * Supplies the three drawn pictures of the Alipay help and lists the addresses of pages whose
 * texts need no call from this area. The pictures are built once, when the module loads, and sit
 * in the map under the exact paths that are requested. Nothing here keeps state.
 */
import type { Area, Example } from '../../call.ts'
import { gradient } from '../../drawings/svg.ts'
import { picture, screen } from './drawn-pictures.ts'

/**
 * The number given to picture equals the height of the background rectangle, 220 here, so change
 * both together. The two screens show different stages: alipay4 has an account already bound,
 * while alipay3 still offers to bind one.
 */
export const calls: Area = {
  'GET /static/img/2021/08/alipay-header.png': picture(
    220,
    `${gradient('sky', '#2f6fd6', '#5b9bf5')}<rect width="630" height="220" fill="url(#sky)"/>
    <circle cx="570" cy="190" r="130" fill="#fff" fill-opacity=".12"/>
    <text x="36" y="106" font-size="42" font-weight="600" fill="#fff">如何绑定支付宝账号</text>
    <text x="36" y="154" font-size="24" fill="#fff">两步完成，收益直接到账</text>`,
  ),
  'GET /static/img/2021/08/alipay4.png': screen('个人信息', [
    ['昵称', '山路十八弯'],
    ['身份认证', '已认证'],
    ['支付宝账号', '138******01'],
  ]),
  'GET /static/img/2022/12/alipay3.png': screen('账号和安全', [
    ['手机号', '138****0001'],
    ['登录密码', '已设置'],
    ['绑定支付宝', '去绑定'],
  ]),
}

/**
 * The query is part of the case. The privacy address appears here with a name for the merchant
 * edition, while the bare address is listed in protocols.ts and shows the policy with its history.
 */
export const examples: Example[] = [
  { address: '/cancellation-notice', shows: '账号注销须知' },
  { address: '/about-personalized-advertising', shows: '个性化广告' },
  { address: '/about-programmed-advertising?name=Garvik', shows: '程序化广告' },
  { address: '/alipay-help', shows: '绑定支付宝', as: 'android' },
  { address: '/withdrawal-instructions', shows: '提现说明', as: 'ios' },
  { address: '/original-agreement', shows: '原创声明须知' },
  { address: '/my-self-discipline', shows: '自律公约' },
  { address: '/privacy?name=Velorn商家版', shows: '商家版隐私政策' },
  { address: '/factory-privacy', shows: '厂家版隐私政策' },
  { address: '/merchants-useragreement?name=Velorn商家版', shows: '商家版用户协议', as: 'android' },
  { address: '/factory-useragreement', shows: '厂家版用户协议' },
  { address: '/my/protocol/dealer', shows: '经销商服务协议' },
  { address: '/live-protocol', shows: '直播协议' },
  { address: '/my/protocol/second-car', shows: '二手车业务服务协议' },
  { address: '/used-car-photo-privacy', shows: '小程序隐私政策' },
  { address: '/third-party-sdk', shows: 'SDK清单' },
  { address: '/third-party-sdk-h', shows: '合规审核时的SDK清单' },
  { address: '/third-party-sdk-new-h', shows: '分节的SDK清单' },
  { address: '/third-party-sdk-factory', shows: '厂家版SDK清单' },
  { address: '/third-party-sdk-merchant', shows: '商家版SDK清单' },
]
