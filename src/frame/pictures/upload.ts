import { inTime } from '../in-time'
import { answerOf, callByName, CallFailure } from '../server'
import { record, text } from '../server/read'

/** What a picture is for: the storage keeps each purpose apart. */
export const uploadBusinessType = {
  USER: 'user',
  SHOP: 'shop',
  FEEDBACK: 'feedback',
  CONTENT: 'content',
  MOTORCYCLE: 'motorcycle',
  CREDIT: 'credit',
  OTHER: 'other',
} as const

export type UploadPurpose = (typeof uploadBusinessType)[keyof typeof uploadBusinessType]

export interface UploadImageRequest {
  name: string
  /** A data URL, or a file that is uploaded as it is. */
  base64: string | File
  businessType: UploadPurpose
}

const patience = 120_000

/** A text that no other call gives, anywhere. */
const uniqueName = () => Array.from(crypto.getRandomValues(new Uint32Array(4)), part => part.toString(36)).join('')

function toBlob(dataUrl: string) {
  const [head, payload] = dataUrl.split(',')
  const type = /^data:([^;]*);/.exec(head)?.[1]
  if (!type || !payload) throw new Error('not a data URL')
  return new Blob([Uint8Array.from(atob(payload), character => character.charCodeAt(0))], { type })
}

/** Leave to put files into the object storage for a while: where to, and the signed fields that it checks. */
const fetchOssStsCredentials = (businessType: UploadPurpose) =>
  answerOf(callByName('fetchOssStsCredentials', { businessType }), payload => {
    const { host, dir, fields } = record(payload)
    return { host: text(host), dir: text(dir), fields: record(fields) }
  })

async function putIntoStorage({ name, base64, businessType }: UploadImageRequest) {
  const picture = typeof base64 === 'string' ? toBlob(base64) : base64
  const { host, dir, fields } = await fetchOssStsCredentials(businessType)
  // An empty address would be this site's own.
  if (!host) throw new Error('no storage named')
  // Phones call every photo "image.jpg", so the stored name is our own.
  const key = `${dir}${uniqueName()}.${/\/(\w+)/.exec(picture.type)?.[1] ?? 'jpg'}`
  const form = new FormData()
  Object.entries({ ...fields, key }).forEach(([field, value]) => form.append(field, text(value)))
  // The storage reads no field after the file.
  form.append('file', picture, name)
  const { ok } = await fetch(host, { method: 'POST', body: form })
  if (!ok) throw new Error('refused by the storage')
  return host + key
}

/** Puts a picture into the object storage and gives its address. */
export async function uploadImage(request: UploadImageRequest): Promise<string> {
  try {
    return await inTime(putIntoStorage(request), 'no answer', patience)
  } catch (reason) {
    console.warn(reason)
    throw new CallFailure({ msg: '图片上传失败' }, 'common')
  }
}
