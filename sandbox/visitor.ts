import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Connect } from 'vite'

/** The name in the visitor's cookie; a request without one is given a new one. */
export function visitorName(request: IncomingMessage, response: ServerResponse) {
  const known = /stand-in-visitor=(\w+)/.exec(request.headers.cookie ?? '')?.[1]
  const name = known ?? Math.random().toString(36).slice(2)
  if (!known) response.setHeader('Set-Cookie', `stand-in-visitor=${name}; Path=/`)
  return name
}

/** Sets the cookie with the document, so that a page's first parallel calls come from one visitor. */
export const nameVisitor: Connect.NextHandleFunction = (request, response, next) => {
  if (request.headers.accept?.includes('text/html')) visitorName(request, response)
  next()
}
