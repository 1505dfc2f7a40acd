/** For fields that count as set with any value but 0, false or none. */
export const isSet = (value: unknown) => Boolean(value) && value !== '0' && value !== 'false'
