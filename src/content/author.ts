import { read } from '@/frame/server'
import { settings } from '@/frame/settings'

/** One certification of a rider. Only status 1 counts as held. */
export interface CertifyEntry {
  type: number
  status: number
  level: number
  certifyName: string
}

export interface Author {
  uid: string
  name: string
  avatar: string
  certifyList: CertifyEntry[]
  /** 0 the reader follows them, 1 both follow each other, 2 the reader doesn't */
  followType: number | undefined
}

/** Who likes an item. */
export interface Liker {
  autherid: string
  auther: string
  autherimg: string
  /** 0 not disclosed, 1 male, 2 female */
  gender: number
}

export function readLiker(raw: unknown): Liker {
  const { autherid, auther, autherimg, gender } = read.record(raw)
  return { autherid: read.text(autherid), auther: read.text(auther), autherimg: read.text(autherimg), gender: read.number(gender) }
}

export function readCertifyEntry(raw: unknown): CertifyEntry {
  const from = read.record(raw)
  return {
    type: read.number(from.type),
    status: read.number(from.status),
    level: read.number(from.level),
    certifyName: read.text(from.certifyName),
  }
}

/** The author of a content item or comment. Records name them in many ways, some in a record of their own. */
export function readAuthor(raw: unknown): Author {
  const from = read.record(raw)
  const sources = [from, read.record(from.userInfo), read.record(from.user)]
  const first = (...names: string[]) =>
    sources.flatMap(source => names.map(name => read.text(source[name]))).find(Boolean) ?? ''
  const certified = sources.find(({ certifyList }) => certifyList)
  return {
    uid: first('autherid'),
    name: first('auther', 'author'),
    avatar: first('autherImg', 'autherimg', 'authorimg'),
    certifyList: read.list(certified?.certifyList, readCertifyEntry),
    followType: from.followType === undefined ? undefined : read.number(from.followType),
  }
}

const creator = 2
const highestCreatorLevel = 4
const withBadge = [5, 8, 13, 15]

const badge = (name: string | number) => `${settings.picturesBase}certify/${name}.png`

/** The badge after the name. Only the first certification counts, as everywhere. */
export function nameBadge({ certifyList: [first] }: Author) {
  if (first?.status !== 1) return undefined
  if (first.type === creator) return first.level <= highestCreatorLevel ? badge('creator') : undefined
  return withBadge.includes(first.type) ? badge(first.type) : undefined
}

/** The mark on the avatar. */
export const avatarBadge = ({ certifyList: [first] }: Author) =>
  (first?.type === 11 && first.status === 1 ? badge(11) : undefined)
