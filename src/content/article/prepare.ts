import { keepPlace } from '@/frame/markup/pictures'
import { packaged } from '@/frame/ui/packaged'
import type { ContentItem } from '../content-item'
import { caseButton, isOffered } from './modification-case'
import { isBlank } from './paragraphs'
import { addCaption, addressOf, joinNext, shapeOf } from './pictures'

type Article = Pick<
  ContentItem,
  'id' | 'essayPicRelVOList' | 'linkType' | 'paintCopyable' | 'modifyStatus' | 'relatedid'
>

/** Of a picture whose address doesn't tell its own */
const usualShape = 0.75

/** Sets the addresses of pictures, videos and posters: the markup names some by their id. */
function resolveAddresses(content: ParentNode, { essayPicRelVOList }: Article) {
  for (const shown of content.querySelectorAll('img, video')) {
    for (const attribute of ['src', 'poster']) {
      const written = shown.getAttribute(attribute)
      if (!written) continue
      const address = addressOf(written, essayPicRelVOList)
      shown.setAttribute(attribute, (address === written && packaged(written)) || address)
    }
  }
}

/** `data-url` is where the picture lies. */
function prepare(picture: HTMLImageElement) {
  const address = picture.getAttribute('src') ?? ''
  picture.dataset.url = address
  // Words would stand in the place of a picture on its way.
  picture.alt = ''
  keepPlace(picture, shapeOf(address) ?? usualShape)
  joinNext(picture)
}

/** Under the picture of a modification case stands what the reader can do with it. */
export function offerCase(picture: Element, article: Article, isPublisher: boolean) {
  picture.parentElement?.querySelector('.zorbel-modify-area-desc')?.remove()
  if (isOffered(article, isPublisher)) picture.parentElement?.append(caseButton(isPublisher))
}

/** Makes the nodes of an article's markup ready, before they enter the page and load anything. */
export function prepareArticle(content: ParentNode, article: Article, isPublisher: boolean) {
  resolveAddresses(content, article)

  for (const picture of content.querySelectorAll<HTMLImageElement>('.zorbel-modify-area')) {
    prepare(picture)
    offerCase(picture, article, isPublisher)
  }
  for (const picture of content.querySelectorAll<HTMLImageElement>('.zorbel-picture-area')) {
    prepare(picture)
    addCaption(picture)
    // Loads once the reader comes near.
    picture.removeAttribute('src')
  }
  for (const paragraph of content.querySelectorAll('.zorbel-paragraph')) {
    if (isBlank(paragraph)) paragraph.textContent = ''
  }
}
