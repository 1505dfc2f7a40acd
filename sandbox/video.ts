import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Connect } from 'vite'

const ride = readFileSync(join(import.meta.dirname, 'drawings/ride.webm'))

/** Every video of the web site's host is the same short ride. Players only jump in a video that comes in parts. */
export const serveVideo: Connect.NextHandleFunction = (request, response) => {
  const [, start] = /bytes=(\d+)-/.exec(request.headers.range ?? '') ?? []
  const part = ride.subarray(Number(start) || 0)
  if (start) {
    response.statusCode = 206
    response.setHeader('Content-Range', `bytes ${start}-${ride.length - 1}/${ride.length}`)
  }
  response.setHeader('Content-Type', 'video/webm')
  response.setHeader('Content-Length', part.length)
  response.end(part)
}
