const colours = ['#4f8edc', '#e58f4a', '#4fae8a', '#9a78c9', '#d9646b']

/** Photos of the phone's album, as data addresses: numbered, so that their order shows. */
export const photos = (count: number) => Array.from({ length: count }, (_, index) => {
  const canvas = document.createElement('canvas')
  canvas.width = 600
  canvas.height = 450
  const brush = canvas.getContext('2d')
  if (brush) {
    brush.fillStyle = colours[index % colours.length]
    brush.fillRect(0, 0, 600, 450)
    brush.fillStyle = 'rgba(255, 255, 255, .9)'
    brush.font = '120px sans-serif'
    brush.textAlign = 'center'
    brush.fillText(String(index + 1), 300, 265)
  }
  return canvas.toDataURL('image/jpeg', 0.8)
})
