/*
 * Makes up the reviews, videos or news shown for a model. The category code selects a kind, whose
 * count sets how many records come out; authors, titles, flags and figures then vary with the
 * index alone. Nothing is kept between calls, and the dates are counted back from the current
 * time.
 */
import { asAuthor, riderAt } from './riders.ts'
import { vehiclePicture, type Model } from './vehicles.ts'

/** Reviews, videos and news about a model, as many as its detail counts. */
const kinds: Record<string, { type: string; count: number; titles: string[] }> = {
  1811: {
    type: 'essay_detail',
    count: 25,
    titles: ['长测三千公里，优点和缺点都在这里', '和上一代比，到底改了什么', '第一次跑山，聊聊动力和刹车'],
  },
  115: { type: 'video_detail', count: 12, titles: ['原地听声浪，再跑一圈', '女生试驾：座高到底友不友好'] },
  114: { type: 'news_detail', count: 45, titles: ['新配色到店，价格不变', '官方公布首批交付时间', '车主日活动回顾'] },
}

const hoursBetween = 19

export function modelFeed(model: Model, category: string) {
  const { type, count, titles } = kinds[category]
  // Index 0 is the newest and most liked. Likes fall by 6 a record and would reach 0 at index 50,
  // so a count above 51 would make them negative.
  return Array.from({ length: count }, (_, index) => {
    return {
      id: Number(category) * 1000 + index,
      type,
      subject: `${model.goodName}：${titles[index % titles.length]}`,
      ...asAuthor(riderAt(index % 6)),
      dateline: Math.floor(Date.now() / 1000) - index * hoursBetween * 3600,
      praisecnt: 300 - index * 6,
      viewcnt: 9000 - index * 150,
      digest: index % 8 ? 0 : 1,
      bigOrSmall: index % 5 ? '0' : '1',
      imageCount: 1 + (index % 7),
      videoFlag: type === 'video_detail',
      duration: 95 + index * 13,
      img: Array.from({ length: index % 3 === 1 ? 3 : 1 }, (_, place) => ({
        imgUrl: vehiclePicture(model.goodId).replace('.png', `/${category}-${index}-${place}.png`),
      })),
    }
  })
}
