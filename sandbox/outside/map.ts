/*
 * Provides a small map library as `window.BMapGL`, working from a fixed table of cities instead of
 * a network. `StreetPlan` holds the centre and the scale, and whatever changes them ends in
 * `draw`, which shifts the background and places the pins. Locating, geocoding, converting and
 * searching answer through callbacks after a short delay. Once the library is in place,
 * `window.onBMapCallback` is called if the page has defined it.
 */
import type { MapAddress, MapApi, MapOverlay, MapPoint, MapView } from '@/frame/places/map-api'
import { element } from '../host/element'
import { isLocationRefused } from '../host/location'

/** Province, city, district, longitude and latitude of the places that the stand-in's map knows. */
const gazetteer = `
上海市 上海市 黄浦区 121.4805 31.2363
北京市 北京市 东城区 116.4135 39.9110
天津市 天津市 和平区 117.2095 39.0935
重庆市 重庆市 渝中区 106.5584 29.5690
河北省 石家庄市 长安区 114.5215 38.0486
山西省 太原市 迎泽区 112.5565 37.8768
内蒙古自治区 呼和浩特市 新城区 111.7555 40.8486
辽宁省 沈阳市 沈河区 123.4710 41.6839
辽宁省 大连市 中山区 121.6216 38.9189
吉林省 长春市 南关区 125.3306 43.8218
黑龙江省 哈尔滨市 道里区 126.5416 45.8088
江苏省 南京市 玄武区 118.8031 32.0647
江苏省 苏州市 姑苏区 120.5919 31.3036
江苏省 无锡市 梁溪区 120.3184 31.4988
浙江省 杭州市 上城区 120.2155 30.2534
浙江省 宁波市 海曙区 121.6286 29.8662
安徽省 合肥市 蜀山区 117.2339 31.8270
福建省 福州市 鼓楼区 119.3035 26.0806
福建省 厦门市 思明区 118.0963 24.4854
江西省 南昌市 东湖区 115.8645 28.6895
山东省 济南市 历下区 117.1269 36.6582
山东省 青岛市 市南区 120.3895 36.0722
河南省 郑州市 中原区 113.6314 34.7533
湖北省 武汉市 江岸区 114.3118 30.5984
湖南省 长沙市 岳麓区 112.9454 28.2335
广东省 广州市 越秀区 113.2711 23.1353
广东省 深圳市 福田区 114.0645 22.5484
广西壮族自治区 南宁市 青秀区 108.3732 22.8226
海南省 海口市 龙华区 110.2050 20.0501
四川省 成都市 青羊区 104.0715 30.5762
贵州省 贵阳市 南明区 106.6369 26.6533
云南省 昆明市 五华区 102.8397 24.8859
西藏自治区 拉萨市 城关区 91.1774 29.6588
陕西省 西安市 碑林区 108.9465 34.3473
甘肃省 兰州市 城关区 103.8403 36.0673
青海省 西宁市 城中区 101.7845 36.6234
宁夏回族自治区 银川市 兴庆区 106.2389 38.4926
新疆维吾尔自治区 乌鲁木齐市 天山区 87.6236 43.8328
`
  .trim()
  .split('\n')
  .map(line => {
    // Fields are separated by single spaces, so a name must not contain one.
    const [province, city, district, lng, lat] = line.split(' ')
    return { province, city, district, lng: Number(lng), lat: Number(lat) }
  })
/**
 * The first row serves as the default centre and as the reader's position, so Shanghai has to stay
 * on top.
 */
const [shanghai] = gazetteer

/**
 * Compares plain differences in degrees, which is enough to pick a city but is no real distance.
 * On a tie the earlier row wins.
 */
const nearest = ({ lng, lat }: MapPoint) =>
  gazetteer.reduce((best, place) =>
    Math.hypot(place.lng - lng, place.lat - lat) < Math.hypot(best.lng - lng, best.lat - lat) ? place : best,
  )

/**
 * Any point gets an address, however far it is from the known cities. The house number comes from
 * the longitude and lies between 1 and 500 for eastern longitudes: 121.4805 gives 121480, the
 * remainder by 500 is 480, so the number is 481.
 */
function addressOf(point: MapPoint): MapAddress {
  const { province, city, district } = nearest(point)
  const parts = {
    province,
    city,
    district,
    town: '',
    street: '人民路',
    street_number: `${(Math.floor(point.lng * 1000) % 500) + 1}号`,
  }
  // The set drops a repeated name: where province and city are both 上海市, the address starts
  // 上海市黄浦区, not with the city twice.
  return {
    address: [...new Set([province, city, district])].join('') + parts.street + parts.street_number,
    addressComponents: parts,
    content: { address_detail: parts },
  }
}

/**
 * Answers never arrive within the call itself, so a caller can finish its own setup first.
 */
const soon = (answer: () => void) => void setTimeout(answer, 60)

class Point {
  constructor(
    readonly lng: number,
    readonly lat: number,
  ) {}
}

/** The BD-09 point for one in GCJ-02, near enough for a few metres. */
const toOwnSystem = ({ lng, lat }: MapPoint) => new Point(lng + 0.0065, lat + 0.006)

/** A plan of even streets, to drag about. */
class StreetPlan implements MapView {
  private centre: MapPoint = shanghai
  private degreesPerPixel = 0.0001
  private readonly listeners: (() => void)[] = []
  private readonly pins: Pin[] = []
  private readonly plan: HTMLElement

  constructor(elementId: string) {
    // Without an element of that id the whole body becomes the map.
    this.plan = document.getElementById(elementId) ?? document.body
    Object.assign(this.plan.style, {
      overflow: 'hidden',
      touchAction: 'none',
      background:
        'repeating-linear-gradient(0deg, #fff 0 8px, transparent 8px 120px), repeating-linear-gradient(90deg, #fff 0 8px, transparent 8px 90px), #e9ece6',
    })
    this.plan.addEventListener('pointerdown', event => this.drag(event))
  }

  private drag(start: PointerEvent) {
    // The centre at the start of the drag is kept, and every move is reckoned from it with the
    // full offset, so rounding does not add up. Dragging to the right moves the centre west, hence
    // the minus; screen heights grow downwards while latitudes grow upwards, hence the plus.
    const { lng, lat } = this.centre
    const move = ({ clientX, clientY }: PointerEvent) =>
      this.setCenter(
        new Point(
          lng - (clientX - start.clientX) * this.degreesPerPixel,
          lat + (clientY - start.clientY) * this.degreesPerPixel,
        ),
      )
    const drop = () => {
      window.removeEventListener('pointermove', move)
      // Listeners hear only of a finished drag, not of `setCenter` called by the page. A mere tap
      // counts as a drag of no length and reaches them too.
      this.listeners.forEach(react => react())
    }
    // Listens on the window so that the drag goes on when the pointer leaves the plan.
    window.addEventListener('pointermove', move)
    window.addEventListener('pointerup', drop, { once: true })
  }

  private draw() {
    const { centre, degreesPerPixel, plan } = this
    const pixels = (degrees: number) => Math.round(degrees / degreesPerPixel)
    // 5400 is a multiple of both street spacings, 90 and 120 pixels, and keeps the offsets small
    // although the degrees amount to millions of pixels.
    plan.style.backgroundPosition = `${pixels(-centre.lng) % 5400}px ${pixels(centre.lat) % 5400}px`
    for (const { point, mark } of this.pins) {
      mark.style.left = `calc(50% + ${pixels(point.lng - centre.lng)}px)`
      mark.style.top = `calc(50% - ${pixels(point.lat - centre.lat)}px)`
    }
  }

  centerAndZoom(centre: MapPoint, zoom: number) {
    // At zoom 0 the 360 degrees span 256 pixels, and each further level halves the degrees per
    // pixel; zoom 16 gives about 0.0000215. The scale has to be set before `setCenter`, which
    // draws with it.
    this.degreesPerPixel = 360 / 2 ** (zoom + 8)
    this.setCenter(centre)
  }

  setCenter(centre: MapPoint) {
    this.centre = centre
    this.draw()
  }

  getCenter() {
    return this.centre
  }

  addOverlay(pin: MapOverlay) {
    // Ignores overlays of other kinds and a pin that is already on the plan, which would otherwise
    // be drawn twice over.
    if (!(pin instanceof Pin) || this.pins.includes(pin)) return
    // From here on `setPoint` redraws this plan; before that, `moved` does nothing and the pin
    // only remembers its point.
    pin.moved = () => this.draw()
    this.pins.push(pin)
    this.plan.append(pin.mark)
    this.draw()
  }

  addEventListener(_: 'dragend', react: () => void) {
    this.listeners.push(react)
  }

  enableScrollWheelZoom() {}
  setMapStyleV2() {}
}

/** Stands with the middle of its lower edge on its point. */
class Pin implements MapOverlay {
  readonly mark = element('div')
  point: MapPoint
  moved = () => {}

  constructor(draw: () => HTMLElement, { point }: { point: MapPoint }) {
    this.point = point
    this.mark.style.cssText = 'position: absolute; transform: translate(-50%, -100%); pointer-events: none'
    this.mark.append(draw())
  }

  setPoint(point: MapPoint) {
    this.point = point
    this.moved()
  }
}

const api: MapApi = {
  Map: StreetPlan,
  Point,
  CustomOverlay: Pin,

  /** Finds the reader in Shanghai, unless the host's own switch says that the phone's owner refuses. */
  Geolocation: class {
    /**
     * Read once when the object is made, so a later change of the switch shows only in a new
     * `Geolocation`.
     */
    private readonly isRefused = isLocationRefused()
    enableSDKLocation() {}
    getStatus() {
      return this.isRefused ? 6 : 0
    }
    getCurrentPosition(answer: (position: { longitude: number; latitude: number } | null) => void) {
      soon(() => answer(this.isRefused ? null : { longitude: shanghai.lng, latitude: shanghai.lat }))
    }
  },

  Geocoder: class {
    getLocation(point: MapPoint, answer: (address: MapAddress | null) => void) {
      soon(() => answer(addressOf(point)))
    }
  },

  Convertor: class {
    translate(
      points: MapPoint[],
      _from: 3,
      _to: 5,
      answer: (converted: { status: number; points: MapPoint[] }) => void,
    ) {
      soon(() => answer({ status: 0, points: points.map(toOwnSystem) }))
    }
  },

  /** Finds a city that it knows in that city, every other place around the map's centre, and nothing for "无". */
  LocalSearch: class {
    constructor(
      private readonly map: MapView,
      private readonly options: ConstructorParameters<MapApi['LocalSearch']>[1],
    ) {}

    search(text: string) {
      // The city's last character is cut off before comparing, so 杭州西湖 matches 杭州市. The first
      // match in the table wins; otherwise the map's centre at the time of the search is used.
      const { lng, lat } = gazetteer.find(({ city }) => text.includes(city.slice(0, -1))) ?? this.map.getCenter()
      // Yields four places, each 0.004 degrees further east and 0.002 further north than the one
      // before, so that their pins do not coincide.
      const places = ['', '（东门）', '服务中心', '停车场'].map((suffix, index) => {
        const point = new Point(lng + index * 0.004, lat + index * 0.002)
        return { title: text + suffix, address: addressOf(point).address, point }
      })
      soon(() => this.options.onSearchComplete(text.startsWith('无') ? null : { _pois: places }))
    }
  },
}

window.BMapGL = api
soon(() => window.onBMapCallback?.())
