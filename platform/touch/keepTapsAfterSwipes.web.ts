/**
 * After a fast swipe Chrome lets the page coast for a second, even where nothing may scroll, and takes the next tap
 * for a finger that stops it. It doesn't after a swipe whose moves were prevented.
 */
export function keepTapsAfterSwipes() {
  document.addEventListener('touchstart', preventMovesOfGesture, {passive: true})
}

/** Only this finger gets a listener that can prevent: scrolling has to wait for such a listener. */
function preventMovesOfGesture({target}: TouchEvent) {
  if (!(target instanceof Element) || !isInGestureArea(target)) return
  const lifted = new AbortController()
  const {signal} = lifted
  target.addEventListener('touchmove', event => event.cancelable && event.preventDefault(), {
    passive: false,
    signal,
  })
  for (const end of ['touchend', 'touchcancel']) target.addEventListener(end, () => lifted.abort(), {signal})
}

function isInGestureArea(element: Element | null): boolean {
  if (!element) return false
  const {touchAction, overflow} = getComputedStyle(element)
  if (touchAction === 'none') return true
  return !/auto|scroll/.test(overflow) && isInGestureArea(element.parentElement)
}
