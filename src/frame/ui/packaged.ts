/** From the app's local package the host serves pictures and videos itself, under a scheme of its own. */
export const packaged = (address: string | undefined) => (window.isFile ? address?.replace('http', 'zorbix') : address)
