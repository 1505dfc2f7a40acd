export interface Choice<Value> {
  value: Value
  text: string
  /** A second line in a list. */
  note?: string
}

/** Choices whose values are their texts. */
export const choicesOf = (texts: readonly string[]): Choice<string>[] => texts.map(text => ({ value: text, text }))
