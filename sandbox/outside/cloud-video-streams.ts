/** Lets the cloud's player read streams. */
Object.assign(window, { Hls: { version: '0.8.8' } })
