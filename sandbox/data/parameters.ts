/*
 * Produces the long specification sheet of a vehicle version. Three compact text tables hold the
 * names with their ranges or options, and `parametersOf` splits them and draws a value for each
 * name. Dimensions and construction are drawn per model, while colours and equipment are drawn per
 * version.
 */
import { Chance } from '../drawings/chance.ts'
import type { Model, Version } from './vehicles.ts'

/** Name, least and greatest figure, and the unit. */
const figures = `
长 1850 2280 mm|宽 690 980 mm|高 1040 1450 mm|座高 720 890 mm|轴距 1240 1620 mm|离地间隙 120 240 mm|整备质量 98 290 kg|干重 90 265 kg
最大载重 150 210 kg|油箱容量 5 24 L|储备油量 1 4 L|缸径 52 98 mm|行程 46 88 mm|最大功率 7 92 kW|最大功率转速 7000 12500 rpm
最大扭矩 9 110 N·m|最大扭矩转速 5500 9500 rpm|最高车速 90 245 km/h|百公里油耗 2 6 L|0-100km/h加速 3 15 s|机油容量 1 4 L
冷却液容量 1 3 L|最小转弯半径 2 4 m|前倾角 23 30 °|拖曳距 85 130 mm|前叉直径 33 48 mm|前叉行程 100 230 mm|后减震行程 80 220 mm
前碟直径 220 320 mm|后碟直径 190 265 mm|前轮轮圈宽度 2 4 英寸|后轮轮圈宽度 3 6 英寸|前轮胎压 190 250 kPa|后轮胎压 200 290 kPa
怠速转速 1200 1700 rpm|红线转速 8500 13500 rpm|仪表尺寸 4 7 英寸|电瓶容量 5 14 Ah|发电机功率 180 480 W|近光照射距离 30 60 m
远光照射距离 80 160 m|座垫长度 520 780 mm|座垫宽度 230 360 mm|脚踏高度 260 380 mm|车把宽度 680 860 mm|尾箱容积 26 48 L|边箱容积 22 37 L
座桶容积 5 32 L|保养间隔 3000 10000 km|首次保养里程 500 1000 km|质保年限 2 5 年|质保里程 20000 60000 km|涉水深度 180 420 mm
最大爬坡角度 18 40 °|加速噪声 74 80 dB|链条节数 104 124 节|前链轮齿数 13 17 齿|后链轮齿数 36 50 齿|散热风扇转速 2200 4800 rpm|包装质量 130 330 kg`

/**
 * Each entry is a name, one space, then options parted by plain commas. The full-width commas
 * belong to the option texts and don't split them; a space inside an option would cut it short.
 */
const choices = `
车辆类型 街车,跑车,拉力车,巡航车,踏板车|产地 重庆,江门,台州,济南|发动机型式 单缸四冲程,直列双缸四冲程,V型双缸四冲程|缸数 单缸,双缸
每缸气门数 2,4|气门结构 单顶置凸轮轴,双顶置凸轮轴|供油方式 电子燃油喷射|冷却方式 风冷,水冷,油冷|润滑方式 压力飞溅复合润滑|启动方式 电启动,电启动/脚启动
点火方式 全晶体管电感点火,ECU控制点火|环保标准 国四,国四（双通道ABS加强版）|燃油标号 92号,95号|变速器型式 国际6挡,国际5挡,CVT无级变速|离合器型式 湿式多片,湿式多片（带滑动功能）,自动离心
传动方式 链条传动,皮带传动,轴传动|车架型式 钢管编织车架,双摇篮车架,铝合金双翼梁车架|车架材质 高强度钢,铝合金|前悬挂系统 倒立式减震器,正立式液压减震器,倒立式减震器（预载、压缩、回弹可调）
后悬挂系统 中置单减震器,双侧液压减震器,多连杆中置单减震器（预载可调）|前制动系统 双碟刹，对向四活塞卡钳,单碟刹，双活塞卡钳|后制动系统 单碟刹，单活塞卡钳,鼓刹
前轮规格 110/70-17,120/70ZR17,100/90-19,90/90-21|后轮规格 140/70-17,160/60ZR17,180/55ZR17,150/70R17|轮圈材质 铝合金压铸,钢丝辐条,铝合金锻造|轮胎类型 真空胎,内胎式
大灯类型 LED透镜,LED矩阵,卤素|日行灯 LED,-|转向灯 LED,卤素|尾灯 LED|仪表类型 TFT全彩液晶,负显液晶,指针+液晶|油箱材质 钢,塑料,铝合金|后摇臂型式 双摇臂,单摇臂
座垫型式 分体式,一体式|排气位置 右侧,中置,尾置|把手型式 一体式,分离式|后视镜型式 固定式,可折叠|脚踏材质 铝合金,橡胶包覆|边撑型式 单侧撑,单侧撑+中撑|钥匙类型 普通钥匙,无钥匙启动,芯片钥匙
手机互联方式 蓝牙,蓝牙+投屏,-|充电接口 USB-A,USB-A+Type-C,-|电瓶类型 免维护铅酸,锂电池|刹车油管 橡胶,钢喉|能源类型 汽油|上市状态 在售`

/**
 * Names are parted by any whitespace, so none may contain a space. 标配 stands twice among the four
 * values drawn from, which gives it double weight.
 */
const equipment = `
前轮ABS 后轮ABS 弯道ABS 牵引力控制 滑动离合 快速换挡 定速巡航 坡道辅助 骑行模式 动态悬挂 胎压监测 前雷达 后雷达 盲区提醒 行车记录仪 卫星导航 电子防盗 震动报警 远程启动 车辆定位
倾倒断油 边撑熄火 双闪 雾灯 弯道辅助照明 自动大灯 自动转向灯 氛围灯 手把加热 座垫加热 电动风挡 手动风挡 护手罩 发动机护杠 发动机护板 水箱护网 链条护罩 前挡泥板加长 后挡泥板加长 牌照架
后货架 尾箱 左边箱 右边箱 油箱包 座桶灯 头盔挂钩 储物盒 手机支架 工具包 中撑 可调牛角 可调刹车手柄 可调离合手柄 可调脚踏 方向阻尼器 前减震预载可调 前减震阻尼可调 后减震预载可调 后减震阻尼可调
碳罐 三元催化 氧传感器 油冷器 双火花塞 平衡轴 可变气门 电子油门 双油门线 燃油表 挡位显示 时钟 水温表 电压表 平均油耗 续航估算 双里程 保养提醒 语音提示 远程升级
推车辅助 弹射起步 防翘头控制 发动机制动调节 侧撑感应 防滑座垫 油箱防滑贴 头盔锁 转向锁 低油量提醒`

/**
 * Trimming comes first because the tables open with a line break, which would otherwise yield an
 * empty entry.
 */
const entries = (text: string) => text.trim().split(/[|\n]/)

/**
 * `value` is text even for colours, which are packed in it as JSON; `type` tells a reader which of
 * the two to expect.
 */
type Row = { name: string; type: string; value: string }

const paints = ['#d9302a', '#1f5fbf', '#e88a12', '#2f7d54', '#24272f', '#f4f5f7', '#7a8794', '#f2c218']

/**
 * Each paint has its own draw, so a version may have none, shown as "-". Eight draws are taken
 * whatever the result.
 */
function coloursOf(chance: Chance): Row {
  const colours = paints.filter(() => chance.next() < 0.4).map(image => ({ image }))
  return { name: '可选颜色', type: 'color_detail', value: colours.length ? JSON.stringify(colours) : '-' }
}

/** About 200 lines, the same ones for every version. */
export function parametersOf({ goodId, volume, electric }: Model, { carId, year, goodPrice }: Version): Row[] {
  const chance = new Chance(`parameters of ${goodId}`)
  // Kept apart from the model's draws, so that versions of one model can differ in colours and
  // equipment but not in dimensions.
  const fitted = new Chance(`equipment of ${carId}`)
  const row = (name: string, value: string): Row => ({ name, type: 'text', value })
  // Rows appear in this order, and the draws are taken in it too: moving a block changes which
  // draw each later row receives. A price of "0.00" counts as none and shows 暂无, while 14000 shows
  // as 1.40万.
  return [
    row('厂商指导价', Number(goodPrice) ? `${(Number(goodPrice) / 10000).toFixed(2)}万` : '暂无'),
    row('年款', `${year}款`),
    row('排量', electric ? '-' : `${volume}cc`),
    coloursOf(fitted),
    ...entries(figures).map(entry => {
      // Exactly four parts, parted by single spaces. The unit is then joined to the figure without
      // a space, as in "780mm".
      const [name, least, most, unit] = entry.split(' ')
      return row(name, `${chance.between(Number(least), Number(most))}${unit}`)
    }),
    ...entries(choices).map(entry => {
      const [name, values] = entry.split(' ')
      return row(name, chance.pick(values.split(',')))
    }),
    ...equipment
      .trim()
      .split(/\s/)
      .map(name => row(name, fitted.pick(['标配', '标配', '选配', '-']))),
  ]
}
