/** Opens the phone's own dialler with a number. */
export const dial = (phone: string) => location.assign(`tel:${phone.replace(/[^\d+*#,]/g, '')}`)
