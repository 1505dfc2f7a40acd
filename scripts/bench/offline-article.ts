/*
 * Times the article page as it opens from built files on disk, with a scripted host object that
 * stands ready before navigation and answers at once.
 */
import { readFileSync } from 'node:fs'
import { pathToFileURL } from 'node:url'
import { gzipSync } from 'node:zlib'
import { recordWith } from '../../sandbox/offline-articles.ts'
import type { Figures } from './measures.ts'
import { onPhone } from './phone.ts'

const folder = 'dist/EssayWeb/detail/'

/** A host that answers at once, with nothing else to do. */
const answers = { getDetail: { code: 0, data: recordWith(301) }, injectHtml: {}, getHeight: { clientHeight: 812 } }
/**
 * Answers are looked up by action and go back as text: {"action":"getHeight"} gives
 * {"clientHeight":812}.
 */
const host = `
  const answers = ${JSON.stringify(answers)}
  window.NativeCall = {
    getUserData: () => '{"uid":1001,"token":"token"}',
    articleHtmlAction: action => JSON.stringify(answers[JSON.parse(action).action]),
  }
`

/** The article page as the host opens it from its package. */
export const packagedArticle = () =>
  onPhone(async (page): Promise<Figures> => {
    // Files opened from disk aren't sent compressed, so their size is worked out here; dividing by
    // 1000 matches the KB of `firstView`.
    const code = ['details-article.js', 'details-article.css'].map(file => gzipSync(readFileSync(folder + file)).length)
    await page.addInitScript(host)
    await page.goto(`${pathToFileURL(folder + 'details-article.html').href}?id=301&isClient=true`, {
      waitUntil: 'commit',
    })
    const painted = await page.evaluate(text => window.measured.painted(text), '周五下班')
    return { 'code KB': (code[0] + code[1]) / 1000, 'own text ms': painted }
  })
