/**
 * Draws icons and advertising banners as SVG text and keeps them in one table by file name. `icon`
 * puts a drawing on a coloured square, and `banner` sets two lines of text beside a motorcycle.
 * The names end in ".png" though the values are SVG, so the content type can't be taken from the
 * ending.
 */
const icon = (background: string, drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="200" height="200">
    <rect width="100" height="100" fill="${background}"/>${drawing}
  </svg>`

/** A "V" whose right arm is a road. */
const velornMark = (road: string) => `
  <path fill="#e5332c" d="M14 24h22l17 40-10 22z"/>
  <path fill="${road}" d="M66 24h22L57 86H43z"/>
  <path stroke="#e5332c" stroke-width="3.5" stroke-dasharray="8 6" d="M77 26L51 84"/>`

/**
 * Later shapes cover earlier ones, so the text must stay last. It starts at 36 and the motorcycle
 * at about 500, which leaves a title of size 38 room for some twelve Chinese characters. Both
 * texts enter the markup as they are, so "<" or "&" would have to be written as an entity.
 */
const banner = (background: string, title: string, words: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 690 150" width="690" height="150" font-family="'PingFang SC','Noto Sans CJK SC',sans-serif">
    <rect width="690" height="150" fill="${background}"/>
    <path fill="#fff" fill-opacity=".1" d="M690 20C560 30 520 110 380 120S240 140 200 150h490z"/>
    <path fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="3" stroke-dasharray="18 14" d="M690 62C580 70 520 132 400 140"/>
    <g fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" stroke-linejoin="round" transform="translate(500 30)">
      <path d="M24 88l46-8 32-30 16-18-16-12M108 28l26 58M10 34l42 8h42"/>
      <circle cx="24" cy="88" r="23"/><circle cx="134" cy="88" r="23"/>
    </g>
    <text x="36" y="70" font-size="38" font-weight="700" fill="#fff">${title}</text>
    <text x="36" y="112" font-size="24" fill="#fff" fill-opacity=".85">${words}</text>
  </svg>`

/** What the web site's host shows of the makers' apps and of their advertisers. */
export const brandPictures: Record<string, string> = {
  'icon.png': icon('#191c24', velornMark('#fff')),
  'brennic/icon.png': icon(
    '#fff',
    `
    <path fill="#1d4fd0" d="M26 20h27c13 0 21 6 21 17 0 6-3 10-8 12 7 2 11 7 11 14 0 11-9 17-22 17H26zm14 12v12h11c6 0 9-2 9-6s-3-6-9-6zm0 23v13h13c6 0 9-2 9-6.5s-3-6.5-9-6.5z" fill-rule="evenodd"/>`,
  ),
  'share/regional-rider.png': icon('#0f7a56', velornMark('#fff')),
  'share/regional-rider-banner.png': banner('#0f7a56', '地域骑士', '认识同城的骑士，一起出发'),
  'adverts/helmets.png': banner('#2d3a66', '头盔换新季', '旧盔抵扣 200 元'),
  'adverts/insurance.png': banner('#0b6e7f', '骑行意外险', '每天不到一块钱'),
  'adverts/tyres.png': banner('#b3441e', '雨季换胎', '预约到店，免费动平衡'),
}
