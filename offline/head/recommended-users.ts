/*
 * Asks the host for riders to follow and shows them as cards right after the author's line. The
 * answer's entries become cards, and the cards go into one block that replaces an earlier one.
 * Each card holds its own follow state, apart from the author's button. The page's height changes
 * with the block, so it is reported when the block comes and when it is closed.
 */
import { element } from '@/content/article/element'
import { markByName, markOnAvatar } from '@/content/certification-marks'
import { asSent, list, number, record, text } from '@/frame/server/read'
import { api } from '../addresses'
import { AppCall } from '../app-call'
import { readCertification, type Article } from '../article'
import { reportHeights } from '../heights'
import { packagePicture, zorbelImg } from '../picture'
import { setImgList } from '../picture-viewer'
import { changeFollow, followButton, goHomePage, readerId } from './follow'

function userCard(raw: unknown) {
  const from = record(raw)
  const id = asSent(from.autherid)
  const certification = readCertification(from.certifyList)
  // An entry without a state counts as not followed, so its button invites.
  let followType = number(from.followType, 2)
  const { button, show } = followButton('+关注')
  show(followType)

  button.onclick = async event => {
    // Otherwise the tap would go on to the card, which opens the rider's home page.
    event.stopPropagation()
    // A rider who is followed already is visited, not left.
    if (followType !== 2 && readerId()) return void goHomePage(id)
    // Without a login changeFollow gives undefined, and the card keeps its state.
    followType = (await changeFollow(id, followType)) ?? followType
    show(followType)
  }

  const card = element(
    'li',
    'user',
    element(
      'div',
      'avatar',
      zorbelImg('face', text(from.autherimg), 'morentouxiang@3x'),
      packagePicture('badge', markByName(certification) ?? markOnAvatar(certification)),
    ),
    element('p', 'name ellipsis', text(from.auther)),
    element('p', 'introduction ellipsis', text(from.certifyDesc)),
    button,
  )
  card.onclick = () => goHomePage(id)
  return card
}

const shownBlock = () => document.querySelector('.recommended')

async function show(users: HTMLElement[]) {
  const close = element('button', 'close', packagePicture('', 'close', '关闭'))
  close.onclick = () => {
    shownBlock()?.remove()
    reportHeights()
  }
  // Each new follow of the author can bring another answer, and without this the blocks would pile
  // up.
  shownBlock()?.remove()
  document
    .querySelector('.author')
    ?.after(element('section', 'recommended', element('h2', 'head', '精选', close), element('ul', 'users', ...users)))
  // This takes at least a second, so the list of pictures is set after the new block has had time
  // to settle.
  await reportHeights()
  setImgList()
}

/** Shows riders to follow as well, once the reader has followed the author. Only the host can ask for them. */
export const recommendUsers = ({ id, author }: Article) =>
  AppCall.request({
    url: api('uic/follow/recommendUser'),
    params: { followuid: author.id, uid: readerId(), essayId: id },
    // A refused or empty answer leaves a block that is already there untouched.
    callback(answer) {
      const { code, data } = record(answer)
      const users = code === 0 ? list(data, userCard) : []
      if (users.length) show(users)
    },
  })
