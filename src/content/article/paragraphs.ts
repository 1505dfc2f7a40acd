/** Nothing to read or see, only line breaks and blanks. */
export const isBlank = (paragraph: Element) => !paragraph.textContent?.trim() && !paragraph.querySelector('img, video')
