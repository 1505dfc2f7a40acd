import { read } from '@/frame/server'
import { sitePicture } from '@/frame/ui/site-pictures'
import { markByName, markOnAvatar } from './certification-marks'

/** One certification of a rider. Only status 1 counts as held. */
export interface CertifyEntry {
  type: number
  status: number
  level: number
  certifyName: string
}

export interface Author {
  uid: read.Id
  name: string
  avatar: string
  certifyList: CertifyEntry[]
  /** 0 the reader follows them, 1 both follow each other, 2 the reader doesn't */
  followType: number | undefined
}

/** A record with its author's fields, under the names that servers give them. */
export interface Authored {
  autherid: read.Id
  auther: string
  autherimg: string
  certifyList: CertifyEntry[]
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
  return {
    autherid: read.text(autherid),
    auther: read.text(auther),
    autherimg: read.text(autherimg),
    gender: read.number(gender),
  }
}

function readCertifyEntry(raw: unknown): CertifyEntry {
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
    uid: sources.map(({ autherid }) => read.id(autherid)).find(Boolean) ?? '',
    name: first('auther', 'author'),
    avatar: first('autherImg', 'autherimg', 'authorimg'),
    certifyList: read.list(certified?.certifyList, readCertifyEntry),
    // A text tells nothing, also one that reads "2": then there is no follow button.
    followType: typeof from.followType === 'number' ? from.followType : undefined,
  }
}

/** The author's fields for a record that others will read the author from. */
export function readAuthored(raw: unknown): Authored {
  const { uid, name, avatar, certifyList, followType } = readAuthor(raw)
  return { autherid: uid, auther: name, autherimg: avatar, certifyList, followType }
}

/** The picture of a mark of `certification-marks.ts`. */
export const badgePicture = (mark: string) => sitePicture(`2019/9/${mark}.png`)

const badge = (mark: string | undefined) => mark && badgePicture(mark)

/** The badge after the name. Only the first certification counts, as everywhere. */
export const nameBadge = ({ certifyList: [first] }: Author) => badge(markByName(first))

/** The mark on the avatar. */
export const avatarBadge = ({ certifyList: [first] }: Author) => badge(markOnAvatar(first))
