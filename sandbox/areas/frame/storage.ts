import { send, type Area } from '../../call.ts'

const signature = 'signed-by-the-stand-in'

const files = new Map<string, File>()

/** The main API signs forms for the object storage, which keeps the file of a signed form under its key. */
export const calls: Area = {
  'GET web/fetchOssStsCredentials': ({ query }) => ({
    host: '/storage/',
    dir: `${query.businessType}/`,
    fields: { signature },
  }),
  'POST /storage/': ({ body }) => {
    if (body.signature !== signature) return send('', { status: 403 })
    if (body.file instanceof File) files.set(String(body.key), body.file)
    return send('', { status: 204 })
  },
  'GET /storage/*': async ({ params }) => {
    const file = files.get(params.rest)
    return file ? send(Buffer.from(await file.arrayBuffer()), { type: file.type }) : send('', { status: 404 })
  },
}
