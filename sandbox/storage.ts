/*
 * Plays both sides of an upload: one handler gives out the form's address, folder and signature,
 * and the middleware takes the form, keeps its file in memory and serves it again. The two agree
 * through the constants below.
 */
import type { Connect } from 'vite'
import type { Area } from './call.ts'

const address = '/storage/'
/**
 * Handed out with the form's fields and compared when the form comes back; any other value is
 * answered with 403.
 */
const signature = 'signed-by-the-stand-in'

const files = new Map<string, File>()

/** The main API signs forms for the object storage. */
export const storage: Area = {
  'GET web/fetchOssStsCredentials': ({ query }) => ({
    host: address,
    dir: `${query.businessType}/`,
    fields: { signature },
  }),
}

/** The object storage itself: keeps the file of a signed form under its key, and serves it again. */
export function serveStorage(middlewares: Connect.Server) {
  middlewares.use(address, async (request, response, next) => {
    try {
      if (request.method === 'POST') {
        const chunks: Uint8Array<ArrayBuffer>[] = []
        for await (const chunk of request) chunks.push(chunk)
        const body = new Response(new Blob(chunks), {
          headers: { 'Content-Type': request.headers['content-type'] ?? '' },
        })
        const form = await body.formData()
        const file = form.get('file')
        const isSigned = form.get('signature') === signature
        // The slash matches the address without its mount: key "goods/a.png" is read again at
        // "/storage/goods/a.png", which arrives here as "/goods/a.png".
        if (isSigned && file instanceof File) files.set(`/${form.get('key')}`, file)
        response.statusCode = isSigned ? 204 : 403
        return void response.end()
      }
      const file = files.get(decodeURIComponent(request.url ?? ''))
      if (file) response.setHeader('Content-Type', file.type)
      else response.statusCode = 404
      // Without a file the 404 ends with an empty body.
      response.end(file && Buffer.from(await file.arrayBuffer()))
    } catch (error) {
      next(error)
    }
  })
}
