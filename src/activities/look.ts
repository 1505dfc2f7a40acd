import { read } from '@/frame/server'

/** Configured colours, ready for `:style`. An empty one leaves the style sheet's. */
export const readColours = (color: unknown, background: unknown) => ({
  color: read.text(color),
  backgroundColor: read.text(background),
})

export type Colours = ReturnType<typeof readColours>

/** A configured picture as the value of `background-image`. */
export const backgroundOf = (picture?: string) => (picture ? `url(${JSON.stringify(picture)})` : '')
