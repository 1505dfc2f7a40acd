import { isBlank } from '@/content/article/paragraphs'

/** Zoom and line height by the host's font steps. iOS needs both larger for the same look. */
const fontSteps: Record<string, [zoom: string, lineHeight?: string] | undefined> = window.isIOS
  ? { 0: ['0.8', '1.5'], 1: ['1.1', '1.8'], 2: ['1.4', '2.1'] }
  : { 0: ['0.7'], 1: ['1'], 2: ['1.3'] }

/** Sets paragraphs in the reader's font size. Blanks between them take no room. */
export function formatParagraphs(paragraphs: Iterable<HTMLElement>, fontStep: string) {
  const [zoom, lineHeight] = fontSteps[fontStep] ?? ['']
  for (const paragraph of paragraphs) {
    if (!paragraph.textContent) continue
    paragraph.style.zoom = zoom
    if (lineHeight) paragraph.style.lineHeight = lineHeight
    if (isBlank(paragraph)) paragraph.textContent = ''
  }
}
