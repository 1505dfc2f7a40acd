import { read } from '@/frame/server'

export interface ModelPicture {
  imgUrl: string
  /** Full size */
  imgOrgUrl: string
  /** What the viewer shows of a version's picture */
  value: string
}

export interface ModelPictureGroup {
  name: string
  /** The group's kind, and the kind's name */
  type: string
  typeName: string
  imgList: ModelPicture[]
}

function readPicture(from: unknown): ModelPicture {
  const { imgUrl, imgOrgUrl, value } = read.record(from)
  return { imgUrl: read.text(imgUrl), imgOrgUrl: read.text(imgOrgUrl) || read.text(imgUrl), value: read.text(value) }
}

export function readPictureGroup(from: unknown): ModelPictureGroup {
  const { name, type, typeName, imgList } = read.record(from)
  return {
    name: read.text(name),
    type: read.text(type),
    typeName: read.text(typeName),
    imgList: read.list(imgList, readPicture),
  }
}
