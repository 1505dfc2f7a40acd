/** The wording that the exploration rules and the city officer's rules share, in the notation of fixed documents. */
const tasks = [
  {
    title: '发布线路的要求：',
    requirements: [
      '标题写明线路所在城市及起点、终点，并简要说明线路或骑行的类型；',
      '轨迹图线条清晰，包含起点、途经亮点和终点，可用地图软件制作，也可手动标注；',
      '线路描述介绍沿途亮点，至少1个亮点并配图，全文配图不少于3张；',
      '图片清晰、无水印，每张图片配一句说明；',
      '线路真实，适合结伴骑行和打卡，且不与已有的相似线路重复。',
    ],
    refusals: [
      '标题没有明确的起点或终点；',
      '没有亮点、没有配图，或只有终点的图片；',
      '含大量无关文字，如复制的景点介绍；',
      '图片模糊、带水印或与线路无关；',
      '线路质量差，如从家或单位到单个打卡点。',
    ],
  },
  {
    title: '发布打卡点的要求：',
    requirements: [
      '是适合结伴骑行的本地休闲去处，如特色景点；',
      '介绍突出打卡点的特色，不少于30个字；',
      '图片清晰、无水印，首图为打卡点的标志性建筑或门头，另有至少2张周边环境图；',
      '位置明确，不能是整座城市、整个乡镇或村庄；',
      '不能是机器人相关的商户，如经销商、车行、俱乐部、装备店、骑士驿站；',
      '介绍和图片不得凑数，不得质量低下。',
    ],
    refusals: [
      '位置范围过大，如某村、某镇、某市；',
      '介绍只有名称，或大部分内容与打卡点无关；',
      '首图为线路图、机器人或自拍；',
      '图片质量差；',
      '地点不适合结伴骑行，如停车场、住宅小区。',
    ],
  },
  {
    title: '发布约骑活动并完成活动的流程及要求：',
    requirements: [
      '使用平台的“约骑行”功能发布活动，至少有1名圈友报名并参加；',
      '使用平台骑行工具记录活动轨迹，并拍摄清晰、无水印的成员照片和活动照片；',
      '上传任务：选择本人发起且已完成的约骑活动，填写活动描述，上传轨迹图和照片。',
    ],
    refusals: ['活动不是在平台发起，或无人报名；', '未使用平台骑行工具记录全程轨迹，或轨迹与活动不符。'],
  },
]

/**
 * Marks the tasks themselves and, where chosen, the reasons of refusal: 1 gives "1、".
 */
export const dotted = (number: number) => `${number}、`
/**
 * Marks the requirements of the tasks: 1 gives "（1）".
 */
export const bracketed = (number: number) => `（${number}）`

/**
 * Both functions above fit this type, so a document can choose between them for each task.
 */
type Numbering = typeof dotted

/**
 * Counts from 1 within each list, so the first requirement starts with "（1）". The numbering is
 * called for each line: a `refusalNumberings` with fewer than three entries would leave it
 * undefined for a later task, and the call would throw.
 */
const numbered = (lines: string[], numbering: Numbering) => lines.map((line, index) => numbering(index + 1) + line)

/** The three tasks, numbered from `first`. `refusalNumberings` has one numbering for each task's reasons of refusal. */
export const taskSections = (first: number, refusalNumberings: Numbering[]) =>
  tasks
    .flatMap(({ title, requirements, refusals }, index) => [
      `### ${dotted(first + index)}${title}`,
      ...numbered(requirements, bracketed),
      '**【常见审核不通过情况】**',
      ...numbered(refusals, refusalNumberings[index]),
    ])
    .join('\n')

/**
 * Starts with a line break, which sets the heading apart from the text before it. The amounts are
 * wording only, and nothing here computes with them. At the limits they come to 4 × 20000 + 10 ×
 * 5000 + 4 × 20000 = 210000 a month.
 */
export const rewards = `
## 【奖励规则】
| 审核通过的内容 | 每条奖励能量 | 每月最多 |
| 线路 | 20000 | 4条 |
| 打卡点 | 5000 | 10个 |
| 约骑活动 | 20000 | 4次 |
~ *奖励规则会根据城市官项目的资源情况不定期调整。`
