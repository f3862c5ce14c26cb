import type {Scrollable} from './leavePullDown'

/** A browser that begins to scroll takes the finger from all gestures, even where there is nothing to scroll to. */
export function leavePullDown(scrollable: Scrollable) {
  const list = scrollable.getScrollableNode()
  if (!(list instanceof HTMLElement)) return () => {}

  let start: Touch | undefined
  let isPulled = false

  const begin = ({touches}: TouchEvent) => {
    start = touches[0]
    isPulled = false
  }

  const move = (event: TouchEvent) => {
    const finger = event.touches[0]
    if (start && finger) {
      const goesDown = finger.clientY - start.clientY > Math.abs(finger.clientX - start.clientX)
      isPulled = goesDown && list.scrollTop <= 0
      start = undefined
    }
    if (isPulled && event.cancelable) event.preventDefault()
  }

  list.addEventListener('touchstart', begin, {passive: true})
  list.addEventListener('touchmove', move, {passive: false})
  return () => {
    list.removeEventListener('touchstart', begin)
    list.removeEventListener('touchmove', move)
  }
}
