/** What the host and the content servers know of articles 301 and 302 and riding record 401. */

const pictures = '/static/img/article/'

/**
 * The words go into the markup unescaped, which is what lets callers nest bold text, coloured text
 * and links. A literal angle bracket or ampersand has to arrive already written as an entity.
 */
export const paragraph = (words: string) => `<p class="zorbel-paragraph">${words}</p>`
const heading = (words: string) => `<h2 class="zorbel-paragraph-title">${words}</h2>`
/**
 * Each argument becomes one entry, so a row may contain commas but is not split at them.
 */
const list = (...rows: string[]) => `<ul>${rows.map(row => `<li>${row}</li>`).join('')}</ul>`

/**
 * The size becomes the query of the picture's address: `picture('lake', …)` asks for
 * `lake.jpg?_1242_828`, and `cut` in `sandbox/pictures.ts` reads width and height back from there.
 * The caption sits in a double-quoted attribute, so it must not contain a plain double quote.
 */
export function picture(name: string, caption = '', size = '1242_828', joinsNext = false) {
  // The flag travels as the string '1' or '0', not as a boolean. The JSON brings its own double
  // quotes, which is why the attribute around it is written with single ones.
  const data = JSON.stringify({ seamlessFlag: joinsNext ? '1' : '0' })
  return `<div class="zorbel-img-content"><img class="zorbel-picture-area" src="${pictures}${name}.jpg?_${size}" data='${data}' data-desc="${caption}"></div>`
}

/**
 * Unlike `picture`, this has a fixed size of 1242 by 930, no caption and class names of its own,
 * and it never joins the next picture.
 */
const casePicture = (name: string) =>
  `<div class="zorbel-modify-content"><img class="zorbel-modify-area" src="${pictures}${name}.jpg?_1242_930" data='{"seamlessFlag":"0"}'></div>`

/**
 * The order of the pieces matters in places: `mist` carries the joining flag, so `bridge` has to
 * follow it directly. The text also mixes in a paragraph holding only a space, a video, a
 * quotation, a table and two embedded articles. Of those, `recordWith` finds 302 but has nothing
 * for 404.
 */
const travel = [
  paragraph(
    '周五下班，把雨衣塞进边包，给链条上了一遍油，<b>周六清晨五点半</b>从杭州出发。两天一夜，四百二十公里，山路占了一大半。这是我和云驰 450SR 的第一次长途。',
  ),
  picture('dawn', '清晨五点半的钱塘江边，桥上只有我们三台机器人'),
  heading('为什么走老路'),
  paragraph(
    '高速两个半小时就能到千岛湖，可是老路有茶园、有村口的早点铺，还有<font color="#e5332c">一百多个弯</font>。同行的老周骑山岳ADV800，他说：“赶路的人看导航，骑车的人看山。”',
  ),
  paragraph(
    '路线参考了<a class="zorbel-link-mes" href="https://guide.velorn.example/routes/thousand-island-lake">千岛湖环湖骑行指南</a>，走的是逆时针，下午顺光，拍照好看。',
  ),
  picture('tea-hills', '龙井村往西，茶山一层一层地退到雾里', '1242_1656'),
  picture('mist', '', '1242_700', true),
  picture('bridge', '雾散得很快，十分钟后就只剩阳光', '1242_700'),
  heading('出发前检查的六件事'),
  list(
    '胎压：前 2.3，后 2.5，冷胎测量',
    '链条松紧：手指按下约三厘米',
    '刹车片余量和刹车油颜色',
    '大灯、转向灯、刹车灯',
    '机油液位，热车后再看一次',
    '雨衣、补胎工具、身份证和行驶证',
  ),
  '<p class="zorbel-paragraph"> &nbsp; </p>',
  '<div class="zorbel-video"><video class="zorbel-video-area" controls src="/static/video/lake-road.mp4" poster="/static/img/article/lake-road.jpg"></video></div>',
  heading('环湖公路'),
  paragraph(
    '淳安到姜家这一段是全程最舒服的路面，弯道半径大，视野也开阔。450SR 在四千转就很从容，定速八十，油耗 3.6 升。',
  ),
  picture('lake', '湖面像一块没有边的玻璃'),
  picture('curve', '第七十二个弯'),
  '<blockquote>弯前减速，弯中稳住，弯后加油。看得见的路才是你的路。</blockquote>',
  paragraph(
    '晚上住在湖边的民宿，老板也是骑士，车库里有工具，还有一台停产多年的老车。第二天一早下起小雨，我们把速度降到五十，慢慢骑回来。',
  ),
  picture('guesthouse', '民宿的车库，随便用的工具墙'),
  picture('rain', '雨天的山路，慢就是快', '1242_931'),
  '<zorbel-article data-article=\'{"id":"302"}\'></zorbel-article>',
  // Deleted since
  '<zorbel-article data-article=\'{"id":"404"}\'></zorbel-article>',
  heading('花费'),
  '<table><tr><th>项目</th><th>金额</th></tr><tr><td>油费</td><td>118 元</td></tr><tr><td>住宿</td><td>260 元</td></tr><tr><td>吃饭</td><td>175 元</td></tr></table>',
  paragraph('四百二十公里，五百五十三块钱，一身雨水，和一整个周末的好心情。下一次，想去皖南川藏线。'),
  picture('home', '到家，洗车，晒雨衣'),
].join('\n')

/**
 * The body of article 302, the one that uses `casePicture`; its last picture is an ordinary one
 * with a caption, so both kinds occur in one text.
 */
const modification = [
  paragraph('底色选了哑光墨绿，线条用反光贴，白天低调，晚上被车灯一照就醒过来。全部可逆，随时能还原。'),
  casePicture('paint-side'),
  paragraph('车架没有动，只换了护杠、风挡和后货架。尺寸都按原厂孔位做，<u>不用打孔</u>。'),
  casePicture('paint-rear'),
  picture('workshop', '周末两天，全部在自家车库完成'),
].join('\n')

/**
 * Gives whole seconds since 1970, not milliseconds: `hourAgo(30)` lies 108,000 seconds before now.
 * The clock is read at the call, so the age of a sample stays the same however long the server
 * runs.
 */
const hourAgo = (hours: number) => Math.floor(Date.now() / 1000 - hours * 3600)

/** An article or riding record as the servers send it. */
interface Sample {
  /**
   * Has to be a number, because `recordWith` compares it strictly with a converted number.
   */
  id: number
  title: string
  webData: string
  /**
   * Articles and riding records name the same things differently, such as `auther` and `userName`
   * or `viewcnt` and `viewCnt`. Everything beyond the three fields above is therefore `unknown`
   * and must be narrowed before use.
   */
  [field: string]: unknown
}

/**
 * A function and not a constant, so that each call computes the dates anew and hands out fresh
 * objects; a caller that changes one does not alter the next answer. Article 302 has an
 * `updateTime` of 0, while 301 has a real one.
 */
const articles = (): Sample[] => [
  {
    id: 301,
    title: '从杭州到千岛湖：两天一夜，一百多个弯',
    autherid: 1002,
    auther: '蔚蓝骑行日记',
    autherImg: '/static/img/avatar/1002.png',
    viewcnt: 23651,
    dateline: hourAgo(30),
    updateTime: hourAgo(5),
    cityName: '杭州市',
    original: '1',
    followType: 2,
    activationRank: 1,
    activationLevel: 6,
    certifyList: [{ type: '2', status: 1, level: 3 }],
    webData: travel,
    link: [
      { id: 2001, content: '云驰 450SR', carKeyWords: '450SR' },
      { id: 2002, content: '山岳 ADV 800', carKeyWords: 'ADV800，山岳800' },
    ],
    essayPicRelVOList: [
      { id: 90001, url: `${pictures}dawn.jpg?_1242_828` },
      { id: 90002, url: `${pictures}lake.jpg?_1242_828` },
    ],
  },
  {
    id: 302,
    title: '墨绿色的一周：ADV 外观改装记录',
    autherid: 1001,
    auther: '山路十八弯',
    autherImg: '/static/img/avatar/1001.png',
    viewcnt: 812,
    dateline: hourAgo(24 * 40),
    updateTime: 0,
    cityName: '上海市',
    original: '0',
    followType: 2,
    certifyList: [{ type: '11', status: 1 }],
    webData: modification,
    linkType: 'modify_paint',
    paintCopyable: 1,
    modifyStatus: 0,
    relatedid: 7001,
    essayPicRelVOList: [{ id: 90011, url: `${pictures}workshop.jpg?_1242_828`, negativeWords: '疑似含有联系方式' }],
  },
]

/**
 * Here `createTime` is a fixed, formatted string, unlike the relative seconds of the articles, so
 * a record grows older as time passes.
 */
const ridingRecords = (): Sample[] => [
  {
    id: 401,
    title: '周末环湖，风刚刚好',
    uid: 1003,
    userName: '老周不赶路',
    userAvatar: '/static/img/avatar/1003.png',
    viewCnt: 1290,
    createTime: '2026-05-16 18:20:00',
    cityName: '杭州市',
    followType: 2,
    certifyList: [{ type: '13', status: 1 }],
    totalDistance: 186450,
    routeImg: '/static/img/article/route.jpg',
    startAddress: '杭州市淳安县千岛湖镇梦姑路',
    startLongitude: 119.0412,
    startLatitude: 29.6083,
    startDistanceKm: 12.4,
    endAddress: '杭州市淳安县姜家镇文渊狮城',
    endLongitude: 118.7421,
    endLatitude: 29.6342,
    endDistanceKm: 48.9,
    webData:
      paragraph('上午十点出发，逆时针半圈，停了三次，其中两次是为了吃。') +
      picture('lake', '中午的湖面') +
      picture('curve'),
    routePicRelList: [],
  },
]

/**
 * Takes the id as text or number: '301' and 301 find the same article. A missing or non-numeric id
 * becomes NaN, which equals nothing, so the result is undefined, as for an unknown id. Ids must
 * stay unique across both lists, since articles are searched first and would hide a record.
 */
export const recordWith = (id: unknown) => [...articles(), ...ridingRecords()].find(record => record.id === Number(id))

/** Whom the followers of an author like too. */
export const recommendedUsers = [
  {
    autherid: 1011,
    auther: '阿茶的后视镜',
    autherimg: '/static/img/avatar/1011.png',
    certifyDesc: '创作者 · 长途旅行',
    certifyList: [{ type: '2', status: 1, level: 1 }],
    followType: 2,
  },
  {
    autherid: 1012,
    auther: '湖滨机车社',
    autherimg: '/static/img/avatar/1012.png',
    certifyDesc: '杭州湖滨机车俱乐部',
    certifyList: [{ type: '5', status: 1 }],
    followType: 2,
  },
  {
    autherid: 1013,
    auther: '小满',
    autherimg: '/static/img/avatar/1013.png',
    certifyDesc: '女圈友，每周三夜骑',
    certifyList: [{ type: '8', status: 1 }],
    followType: 1,
  },
  {
    autherid: 1014,
    auther: '扳手与咖啡',
    autherimg: '/static/img/avatar/1014.png',
    certifyDesc: '十二年维修师傅',
    certifyList: [{ type: '15', status: 1 }],
    followType: 2,
  },
]
