/** Choices that look like chance, but come out the same for the same text. */
export class Chance {
  private state: number

  constructor(text: string) {
    this.state = [...text].reduce((sum, letter) => Math.imul(sum ^ letter.charCodeAt(0), 16777619), 2166136261)
    this.next()
  }

  /** From 0 up to 1. */
  next() {
    this.state = (this.state + 0x6d2b79f5) | 0
    let mixed = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296
  }

  between = (least: number, most: number) => Math.round(least + this.next() * (most - least))

  pick = <Value>(values: readonly Value[]) => values[Math.floor(this.next() * values.length)]
}
