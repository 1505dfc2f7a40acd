/** Kept as plain text, not as JSON. */
const keptText = (key: string) => ({
  keep: (text: string) => localStorage.setItem(key, text),
  read: () => localStorage.getItem(key) ?? '',
})

/** The centre leaves these for the rule page and the appraisal. */
export const appreciateInfoRule = keptText('appreciateInfoRule')
export const tunerHelpInfo = keptText('tunerHelpInfo')
