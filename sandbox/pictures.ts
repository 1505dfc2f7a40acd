import { brandPictures } from './brand-pictures.ts'

/** Pictures of the web site's own host, drawn by code from their address. */
export function drawPicture(path: string) {
  const known = brandPictures[path.replace('/static/img/', '')]
  if (known) return known
  const hue = [...path].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 360, 7)
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 400" width="600" height="400">
    <rect width="600" height="400" fill="hsl(${hue} 45% 88%)"/>
  </svg>`
}
