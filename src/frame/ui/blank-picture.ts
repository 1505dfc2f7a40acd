/**
 * Stands in the place of a picture that waits or can't be had: without an address browsers show a broken one, and
 * pictures without height would all be near the screen. Clear, 375 by 250; for an SVG the browser would set up a whole
 * document.
 */
export const blank =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAXcAAAD6AQAAAABy4jrhAAAAAnRSTlMAAHaTzTgAAAAiSURBVHja7cExAQAAAMKg9U9tDB+gAAAAAAAAAAAAAADgby7gAAFdlRAGAAAAAElFTkSuQmCC'
