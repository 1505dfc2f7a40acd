/*
 * Serves the preview of a circle and the guide to circles from fixed records. A preview takes its
 * owner from the shared riders and derives its other counts from the number of members, so a
 * change to members alone keeps them in step.
 */
import { refuse, type Area, type Example } from '../../call.ts'
import { otherRiders, riderOf } from '../../data/riders.ts'

/** Circles 81 to 85 (82 is new, without members) have a preview. Guide 1 exists, guide 2 is withdrawn. */
export const circles: Record<
  string,
  { name: string; uid: number; members: number; hoopAge: string; description?: string }
> = {
  81: {
    name: '成都骑士圈',
    uid: 1001,
    members: 28_640,
    hoopAge: '5年',
    description: '住在成都的、路过成都的骑士，都在这里。\n路况、住宿、修车点，每天有人更新。\n请勿发布广告和拼车信息。',
  },
  82: { name: '新手上路', uid: 3005, members: 0, hoopAge: '1天' },
  83: { name: '周末跑山', uid: 3002, members: 9420, hoopAge: '3年' },
  84: { name: '踏板通勤', uid: 3003, members: 6180, hoopAge: '2年' },
  85: { name: '复古慢骑', uid: 3004, members: 2750, hoopAge: '1年' },
}

/**
 * The content is HTML and is sent exactly as written here.
 */
const guide = {
  name: '圈子使用指南：从加入到成为圈主',
  updateTime: 1_717_200_000_000,
  content: `<h2>找到你的圈子</h2><p>在社区首页点击“圈子”，可以按车型、城市和兴趣查找。加入以后，圈子里的新动态会出现在你的关注页。</p>
<p><img src="/static/img/banner/找到同路人/按车型、城市和兴趣加入圈子.png"></p>
<h2>发布第一条动态</h2><p>一张照片、一段路、一个问题都可以。<b>带上短话题</b>，会有更多骑士看到。</p>
<p><img src="/static/img/moment/first-ride.jpg"></p>
<h3>圈子公约</h3><p>友善交流，不发广告，不鼓励危险驾驶。</p>`,
}

/**
 * uid and members are taken out before the spread, so neither goes out under its own name. Circle
 * 81 with 28640 members gets num 9546 and creamNum 318; circle 82 with none gets zeros and an
 * empty lastJoinList. For the guide, id 2 is refused, while an id other than 1 or 2 gets null
 * without an error.
 */
export const calls: Area = {
  'GET web/fetchCirclePreview': ({ query: { hoopId } }) => {
    if (!circles[hoopId]) return refuse(404, '圈子不存在')
    const { uid, members, ...circle } = circles[hoopId]
    const owner = riderOf(uid)
    return {
      ...circle,
      logo: `/static/img/forum/${hoopId}.png`,
      introduce: `加入${circle.name}，和同路人聊聊`,
      hoopOwnerName: owner.nickname,
      hoopOwnerAvatar: owner.avatar,
      sex: owner.gender,
      memberCnt: members,
      num: Math.floor(members / 3),
      creamNum: Math.floor(members / 90),
      lastJoinList: otherRiders.slice(0, Math.min(members, 7)).map(({ avatar }) => ({ avatar })),
    }
  },
  'GET web/fetchCircleGuide': ({ query: { id } }) =>
    id === '2' ? refuse(404, '该指南已下线') : id === '1' ? guide : null,
}

/**
 * Circle 82 is listed for its zero members and guide 2 for its refusal, so both edge cases can be
 * opened directly.
 */
export const examples: Example[] = [
  { address: '/circle-preview/81', shows: '圈子预览' },
  { address: '/circle-preview/82', shows: '新建的圈子', as: 'android' },
  { address: '/circle-guide/1', shows: '指南' },
  { address: '/circle-guide/2', shows: '已下线' },
  { address: '/circle-city-rules', shows: '月度探索任务规则' },
  { address: '/city-task-rules', shows: '城市官任务规则' },
  { address: '/circle-commentor-rules', shows: '点评任务规则' },
  { address: '/energy/circle-energy', shows: '圈子专属能量说明' },
  { address: '/circle-explain', shows: '奖励说明' },
  { address: '/club-circle-explain', shows: '俱乐部入驻说明', as: 'android' },
]
