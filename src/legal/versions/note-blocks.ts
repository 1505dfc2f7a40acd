/*
 * Turns the flat items of a release's notes into blocks of one text and its pictures, in a single
 * pass that keeps their order.
 */
import * as read from '@/frame/server/read'

interface NoteBlock {
  markup: string
  pictures: string[]
}

const textType = '1'
const pictureTypes = ['2', '3']

/** Each text starts a block and takes the pictures that follow it. */
export function readNoteBlocks(remark: unknown) {
  const blocks: NoteBlock[] = []
  for (const { type, content, img } of read.list(remark, read.record)) {
    // Types are compared as text, so the number 1 and "1" count alike. An item of another type is
    // skipped.
    if (read.text(type) === textType) blocks.push({ markup: read.text(content), pictures: [] })
    else if (pictureTypes.includes(read.text(type))) {
      // A picture ahead of the first text needs a block to go into.
      if (!blocks.length) blocks.push({ markup: '', pictures: [] })
      blocks[blocks.length - 1].pictures.push(read.text(img))
    }
  }
  return blocks
}
