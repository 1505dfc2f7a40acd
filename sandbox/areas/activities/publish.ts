import { file, type Area } from '../../call.ts'

export interface Campaign {
  /** A function is asked on every request, for configurations with times near now. */
  config: object | (() => object)
  share?: { title?: string; desc?: string; image?: string; url?: string }
  /** The news essays of campaigns from 2955 on. */
  essayIds?: number[]
}

/**
 * Serves campaigns by their ids, on the resource host and in the app-wide configuration:
 * `export const sharedCalls = publish({ 3101: { config, share } })`.
 */
export function publish(campaigns: Partial<Record<string, Campaign>>): Area {
  function configOf(name: string) {
    const [, id = ''] = /^activity_config_(\w+)/.exec(name) ?? []
    const config = campaigns[id]?.config
    return typeof config === 'function' ? config() : config
  }

  return {
    'GET resource/conf/:name'({ params }) {
      const config = configOf(params.name)
      return config && file(config)
    },
    'GET resource/activityShare/:id/activityShare.json'({ params }) {
      const share = campaigns[params.id]?.share
      return share && file({ default: share })
    },
    'GET forum/public/motorotherController/action-appWholeConfig'({ query: { key = '' } }) {
      const [, id = ''] = /^activity_essay_(\w+)/.exec(key) ?? []
      return campaigns[id]?.essayIds?.join(',') ?? JSON.stringify(configOf(key))
    },
  }
}

/** A date-time text as operators write it, this many days from now. */
export function daysFromNow(days: number) {
  const time = new Date(Date.now() + days * 86_400_000)
  return new Date(time.getTime() - time.getTimezoneOffset() * 60_000).toISOString().slice(0, 19).replace('T', ' ')
}

/** The address of a picture that `drawings/campaign.ts` draws: `artwork('poster', 'night', '标题', '副题')`. */
export const artwork = (kind: string, palette: string, ...words: string[]) =>
  `/static/img/campaign/${[kind, palette, ...words].map(encodeURIComponent).join('/')}.png`
