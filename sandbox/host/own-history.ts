/** A web view has a history of its own. Frames of one window share theirs, and a step too far would leave the phone. */
export function keepOwnHistory() {
  history.go = (steps = 0) => {
    if (!steps) return location.reload()
    const target = navigation.entries()[(navigation.currentEntry?.index ?? 0) + steps]
    if (target) navigation.traverseTo(target.key)
  }
  history.back = () => history.go(-1)
  history.forward = () => history.go(1)
}
