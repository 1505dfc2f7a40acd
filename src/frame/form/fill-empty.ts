const isGiven = (value: unknown) => (Array.isArray(value) ? value.length : value)

/** Puts a late answer into a form. What the reader has typed, chosen or photographed meanwhile stays. */
export function fillEmpty<Form extends object>(form: Form, answer: Partial<Form>) {
  const given = Object.entries(form).filter(([, value]) => isGiven(value))
  Object.assign(form, answer, Object.fromEntries(given))
}
