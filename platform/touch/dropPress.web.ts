/**
 * Called when a drag or a long press ends: the click that a browser sends after it is no press on what lies under the
 * finger.
 */
export function dropPress() {
  const drop = (event: Event) => event.stopPropagation()
  window.addEventListener('click', drop, true)
  // A finger's click comes later than a mouse's, and only when the end of its touch wasn't prevented.
  const prevent = (event: Event) => event.cancelable && event.preventDefault()
  window.addEventListener('touchend', prevent, true)
  setTimeout(() => {
    window.removeEventListener('click', drop, true)
    window.removeEventListener('touchend', prevent, true)
  })
}
