/** A rider's mark of certification, as records list it under `certifyList`. */
export interface Certification {
  type: string
  status: number
  level: number
  certifyName: string
}

export interface Rider {
  uid: number
  nickname: string
  avatar: string
  /** 0 not told, 1 male, 2 female */
  gender: number
  province: string
  city: string
  certifications: Certification[]
}

const certified = (type: string, certifyName: string): Certification => ({ type, status: 1, level: 1, certifyName })

const rows: [uid: number, nickname: string, gender: number, province: string, city: string, ...Certification[]][] = [
  [1001, '山路十八弯', 1, '上海市', '上海市'],
  [1002, '蔚蓝骑行日记', 2, '浙江省', '杭州市', certified('2', '长途旅行创作者')],
  [1003, '老周不赶路', 1, '江苏省', '无锡市'],
  [3001, '南山南的风', 0, '四川省', '成都市'],
  [3002, '追风的阿杰', 1, '广东省', '广州市'],
  [3003, '老炮儿修车铺', 1, '北京市', '北京市'],
  [3004, '一路向西', 0, '陕西省', '西安市'],
  [3005, '小鹿不乱撞', 2, '江苏省', '南京市'],
  [3006, '阿布在路上', 1, '四川省', '成都市'],
  [3007, '弯道里的猫', 2, '重庆市', '重庆市', certified('2', '赛道视频创作者')],
  [3008, '大漠孤烟', 1, '甘肃省', '兰州市'],
  [3009, '踏板通勤党', 1, '上海市', '上海市'],
  [3010, '海风与头盔', 2, '福建省', '厦门市'],
  [3011, '老周说车', 1, '北京市', '北京市', certified('2', '新车评测创作者')],
  [3012, '洱海边的小满', 2, '云南省', '昆明市'],
  [3013, '链条该上油了', 1, '湖北省', '武汉市'],
  [3014, '复古慢骑', 0, '江苏省', '苏州市'],
  [3015, '周末去跑山', 1, '浙江省', '杭州市'],
  [3016, '橘子汽水', 2, '湖南省', '长沙市'],
  [3017, '北纬四十五度', 1, '黑龙江省', '哈尔滨市'],
  [3018, '扳手姐姐', 2, '广东省', '深圳市', certified('2', '维修保养创作者')],
  [3019, '泥地里打滚', 1, '贵州省', '贵阳市'],
  [3020, '刚拿驾照的小林', 0, '山东省', '青岛市'],
  [3021, '带着帐篷和一只狗环游中国的老陈', 1, '河南省', '郑州市'],
  [3022, 'Momo', 2, '天津市', '天津市'],
]

/** The people of every area. The first two can log in. */
export const riders: Rider[] = rows.map(([uid, nickname, gender, province, city, ...certifications]) => ({
  uid,
  nickname,
  avatar: `/static/img/avatar/${uid}.png`,
  gender,
  province,
  city,
  certifications,
}))

/** 3001 to 3022, who fill the lists. */
export const otherRiders = riders.filter(({ uid }) => uid > 3000)

/** One of the other riders for any number, to fill lists with. */
export const riderAt = (index: number) => otherRiders[index % otherRiders.length]

/** A uid that nobody has gives one of the other riders under that uid. */
export const riderOf = (uid: number | string): Rider =>
  riders.find(rider => rider.uid === Number(uid)) ?? { ...riderAt(Math.abs(Number(uid)) || 0), uid: Number(uid) }

/** A rider as content records name their author. */
export const asAuthor = ({ uid, nickname, avatar, gender, certifications }: Rider) => ({
  autherid: uid,
  auther: nickname,
  autherimg: avatar,
  gender,
  certifyList: certifications,
})
