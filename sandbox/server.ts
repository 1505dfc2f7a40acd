/*
 * Answers the program's calls from the handlers found below "areas". An address loses its server's
 * prefix and becomes a call such as "GET campaign-mall/order/statistics"; the registry finds the
 * handler, which gets query, body, headers, token and the visitor's memory, and its result is
 * wrapped and written. The return value tells the middleware whether a response went out.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { refuse, Sent, Whole, type Call } from './call.ts'
import { register, type AreaFile } from './registry.ts'
import { serverPaths } from './server-paths.ts'
import { visitorName } from './visitor.ts'

/**
 * Loaded eagerly, so the registry has all areas as soon as this module runs; test files are left
 * out.
 */
const files = import.meta.glob<AreaFile>(['./areas/*/**/*.ts', '!**/*.test.ts'], { eager: true })
const registered = register(files, serverPaths())
export const { answered, examples } = registered
/**
 * Not a constant, because answerCall swaps it when a call's path at the server has changed.
 */
let { handlerOf } = registered

/** The prefixes of the system's servers; their calls are written with them: "GET campaign-mall/order/statistics". */
const servers: Record<string, string> = {
  '/api/': '',
  '/api-campaign/': 'campaign/',
  '/api-campaign-mall/': 'campaign-mall/',
  '/api-sign-up/': 'sign-up/',
  '/resource/': 'resource/',
}

/**
 * Memory by the name in the visitor's cookie. It lives as long as this module does.
 */
const visitors = new Map<string, object>()

/**
 * Handlers get the same object on each call and may keep things in it. A new visitor's cookie is
 * set here, which has to happen before the head of the response is written.
 */
function visitorOf(request: IncomingMessage, response: ServerResponse) {
  const name = visitorName(request, response)
  const visitor = visitors.get(name) ?? {}
  visitors.set(name, visitor)
  return visitor
}

/**
 * Tries JSON whatever the content type says, and an empty body counts as an empty object. What
 * isn't JSON is read as a form if the type names one, or else handed over as text.
 */
async function bodyOf(request: IncomingMessage): Promise<Call['body']> {
  const chunks: Uint8Array<ArrayBuffer>[] = []
  for await (const chunk of request) chunks.push(chunk)
  const type = request.headers['content-type'] ?? ''
  // A Blob can be read more than once, so the form can still be parsed after the attempt at JSON.
  const content = new Blob(chunks)
  const text = await content.text()
  try {
    return JSON.parse(text || '{}')
  } catch {
    if (!/multipart\/form-data|x-www-form-urlencoded/.test(type)) return { text }
    return Object.fromEntries(await new Response(content, { headers: { 'Content-Type': type } }).formData())
  }
}

/**
 * A Sent goes out as it is and a Whole gives the entire JSON. Anything else becomes the data of a
 * success: 5 is sent as {"code":0,"msg":"","data":5}.
 */
function asSent(given: unknown) {
  if (given instanceof Sent) return given
  const answer = given instanceof Whole ? given.answer : { code: 0, msg: '', data: given }
  return new Sent(JSON.stringify(answer) ?? '', { type: 'application/json' })
}

function write(response: ServerResponse, given: unknown) {
  const { content, options } = asSent(given)
  const { type = 'text/plain', status = 200, headers } = options
  response.writeHead(status, {
    'Content-Type': typeof content === 'string' ? `${type}; charset=utf-8` : type,
    'Access-Control-Allow-Origin': '*',
    'Access-Control-Allow-Headers': '*',
    ...headers,
  })
  response.end(content)
}

/** Answers a call to a stand-in server; gives false when the address is none of theirs. */
export async function answerCall(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const address = new URL(request.url ?? '/', 'http://stand-in')
  const pathname = decodeURIComponent(address.pathname)
  // The slash at the end keeps the prefixes apart: "/api-campaign/x" doesn't start with "/api/".
  const prefix = Object.keys(servers).find(base => pathname.startsWith(base))
  const called = `${request.method} ${prefix ? servers[prefix] + pathname.slice(prefix.length) : pathname}`
  // The program may have got another path for the call since.
  if (prefix && !handlerOf(called)) handlerOf = register(files, serverPaths()).handlerOf
  const handler = handlerOf(called)
  if (handler) {
    const given = await handler({
      query: Object.fromEntries(address.searchParams),
      body: await bodyOf(request),
      headers: request.headers,
      token: String(request.headers.token ?? ''),
      visitor: visitorOf(request, response),
    })
    write(response, given)
    return true
  }
  // A script that asks for an address without a file's ending means a server, not one of our pages.
  const meansServer = request.headers['sec-fetch-dest'] === 'empty' && !/\.\w+$|^\/(@|__)/.test(pathname)
  // Without a known prefix the request may be for a page or file, so it is left to the caller
  // unless a script asked for it. A call that no handler answers gets a 404 that names it.
  if (!prefix && !meansServer) return false
  response.setHeader('Stand-In', 'missing')
  write(response, refuse(404, `${called} 没有替身`))
  return true
}
