import type { IncomingMessage, ServerResponse } from 'node:http'
import { accounts } from './areas/accounts.ts'
import { adverts } from './areas/adverts.ts'
import { comparison } from './areas/comparison.ts'
import { circles } from './areas/circles.ts'
import { content } from './areas/content.ts'
import { dealerCalls } from './areas/dealers.ts'
import { downloads } from './areas/downloads.ts'
import { offlineArticle } from './areas/offline-article.ts'
import { places } from './areas/places.ts'
import { threadCalls } from './areas/threads.ts'
import { vehicles } from './areas/vehicles.ts'
import { refuse, Whole, type Area, type Call } from './call.ts'
import { storage } from './storage.ts'

/** Of two answers to a call the later area's counts. */
const areas: Area[] = [
  accounts,
  comparison,
  places,
  adverts,
  downloads,
  offlineArticle,
  content,
  storage,
  threadCalls,
  circles,
  vehicles,
  dealerCalls,
]

/** The prefixes of the other servers; their calls are written with them: "GET campaign-mall/order/statistics". */
const servers: Record<string, string> = {
  '/api/': '',
  '/api-campaign/': 'campaign/',
  '/api-campaign-mall/': 'campaign-mall/',
  '/api-sign-up/': 'sign-up/',
  '/resource/': 'resource/',
}

const visitors = new Map<string, object>()

function visitorOf(request: IncomingMessage, response: ServerResponse) {
  const known = /stand-in-visitor=(\w+)/.exec(request.headers.cookie ?? '')?.[1]
  const name = known ?? Math.random().toString(36).slice(2)
  if (!known) response.setHeader('Set-Cookie', `stand-in-visitor=${name}; Path=/`)
  const visitor = visitors.get(name) ?? {}
  visitors.set(name, visitor)
  return visitor
}

async function bodyOf(request: IncomingMessage): Promise<Record<string, unknown>> {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk)
  const text = Buffer.concat(chunks).toString()
  try {
    return JSON.parse(text || '{}')
  } catch {
    return { text }
  }
}

/** A written path wins over one with names for its segments. */
function handlerOf(called: string) {
  const handlers = Object.assign({}, ...areas) as Area
  const segments = called.split('/')
  const written =
    called in handlers
      ? called
      : Object.keys(handlers).find(pattern => {
          const parts = pattern.split('/')
          return (
            parts.length === segments.length &&
            parts.every((part, index) => part.startsWith(':') || part === segments[index])
          )
        })
  const params = (written ?? '')
    .split('/')
    .flatMap((part, index) => (part.startsWith(':') ? [[part.slice(1), segments[index]]] : []))
  return {
    handler: written ? handlers[written] : undefined,
    params: Object.fromEntries(params) as Record<string, string>,
  }
}

/** Answers a call to one of the system's servers; gives false when the address is none of theirs. */
export async function answerCall(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const address = new URL(request.url ?? '/', 'http://stand-in')
  const prefix = Object.keys(servers).find(base => address.pathname.startsWith(base))
  if (!prefix) return false

  const path = servers[prefix] + decodeURIComponent(address.pathname.slice(prefix.length))
  const { handler, params } = handlerOf(`${request.method} ${path}`)
  const call: Call = {
    params,
    query: Object.fromEntries(address.searchParams),
    body: await bodyOf(request),
    token: String(request.headers.token ?? ''),
    visitor: visitorOf(request, response),
  }
  const given = handler ? await handler(call) : refuse(404, `${request.method} ${path} 没有替身`)
  const answer = given instanceof Whole ? given.answer : { code: 0, msg: '', data: given }
  response.setHeader('Content-Type', 'application/json; charset=utf-8')
  response.setHeader('Access-Control-Allow-Origin', '*')
  response.setHeader('Access-Control-Allow-Headers', '*')
  response.end(JSON.stringify(answer))
  return true
}
