import { nextTick, ref } from 'vue'
import { list, number, record, text } from '@/frame/server/read'
import { api } from './addresses'
import { AppCall } from './app-call'
import { readCertification, type Article, type Certification } from './article'
import { changeFollow, goHomePage, readerId } from './follow'
import { reportHeights } from './heights'
import { setImgList } from './picture-viewer'

export interface RecommendedUser {
  id: string
  name: string
  avatar: string
  introduction: string
  certification: Certification | undefined
  followType: number
}

/** Riders to follow as well, shown after the reader has followed the author. */
export const recommendedUsers = ref<RecommendedUser[]>([])

/** The height of their block, as its styles set it. */
const blockHeight = 226.5

function readUser(raw: unknown): RecommendedUser {
  const from = record(raw)
  return {
    id: text(from.autherid),
    name: text(from.auther),
    avatar: text(from.autherimg),
    introduction: text(from.certifyDesc),
    certification: readCertification(from.certifyList),
    followType: number(from.followType, 2),
  }
}

async function show(users: RecommendedUser[]) {
  recommendedUsers.value = users
  await nextTick()
  await reportHeights()
  setImgList()
}

/** Only the host can ask for them; in a browser none appear. */
export const recommendUsers = ({ id, author }: Article) =>
  AppCall.request({
    url: api('uic/follow/recommendUser'),
    params: { followuid: author.id, uid: readerId(), essayId: id },
    callback(answer) {
      const { code, data } = record(answer)
      if (code === 0) show(list(data, readUser))
    },
  })

export function closeRecommendedUsers() {
  recommendedUsers.value = []
  reportHeights(blockHeight)
}

/** A rider who is followed already is visited, not left. */
export async function followOrVisit(user: RecommendedUser) {
  if (user.followType !== 2) return void goHomePage(user.id)
  user.followType = (await changeFollow(user.id, user.followType)) ?? user.followType
}
