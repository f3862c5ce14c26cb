/** Called when a drag ends: the click that a browser sends after it is no press on what lies under the finger. */
export function dropPress() {
  const drop = (event: Event) => event.stopPropagation()
  window.addEventListener('click', drop, true)
  setTimeout(() => window.removeEventListener('click', drop, true))
}
