/** A player whose video was lost refuses to play ever after. Given its address anew, it asks for it at the next tap. */
window.addEventListener(
  'error',
  ({ target: video }) => {
    if (!(video instanceof HTMLVideoElement) || !video.src) return
    const reached = video.currentTime
    video.preload = 'none'
    video.src = String(video.src)
    if (reached) video.currentTime = reached
  },
  true,
)
