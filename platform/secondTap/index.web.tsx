import {useEffect} from 'react'
import type {SecondTapGuard as Guard, HeedSecondTap} from './contract'
import {createSecondTapRule, isSameThing, SLOP, type Tap} from './secondTap'

export {asBackArrow, asButton} from './secondTap'

/** Listens before anything in the page does, and keeps a second tap from it. */
export const SecondTapGuard: Guard = ({children}) => {
  useEffect(guardPage, [])
  return children
}

interface Touch {
  tap: Tap
  isSecond: boolean
  isRepeated: boolean
}

function guardPage() {
  const rule = createSecondTapRule()
  const controller = new AbortController()
  let touch: Touch | undefined

  const listen = <Name extends keyof WindowEventMap>(
    name: Name,
    listener: (event: WindowEventMap[Name], touch: Touch) => void,
  ) => {
    const hear = (event: WindowEventMap[Name]) => touch && listener(event, touch)
    window.addEventListener(name, hear, {capture: true, signal: controller.signal})
  }

  function begin({isPrimary, target, clientX: x, clientY: y, timeStamp: at}: PointerEvent) {
    if (!isPrimary || !(target instanceof Element)) return
    const tap = {target, x, y, at}
    touch = {tap, isSecond: rule.isSecond(tap), isRepeated: rule.isRepeated(tap)}
  }
  window.addEventListener('pointerdown', begin, {capture: true, signal: controller.signal})

  // A checkbox tells of its change by an event of another kind.
  const type = (event: Event) => event instanceof InputEvent && rule.noteTyping()
  window.addEventListener('input', type, {capture: true, signal: controller.signal})

  // What begins with a finger may still become a drag, so only its end is kept back: the app hears that the touch was
  // taken away, as a phone tells it.
  listen('pointerup', (event, {tap, isSecond}) => {
    if (Math.hypot(event.clientX - tap.x, event.clientY - tap.y) > SLOP) touch = undefined
    else if (isSecond) endAs(new PointerEvent('pointercancel', event), event)
    else rule.note(tap)
  })
  listen('touchend', (event, {isSecond}) => {
    if (!isSecond) return
    const [touches, targetTouches, changedTouches] = [
      event.touches,
      event.targetTouches,
      event.changedTouches,
    ].map(list => [...list])
    endAs(new TouchEvent('touchcancel', {bubbles: true, touches, targetTouches, changedTouches}), event)
  })

  /** A mouse's press can't be taken away, so a second one never begins. */
  const keepBack = (event: MouseEvent, {tap, isSecond, isRepeated}: Touch) => {
    // A keyboard or a screen reader clicks without a finger.
    if (!event.isTrusted || event.detail === 0) return
    // A browser clicks on what lies there when the finger has gone, which may have come since it touched the screen.
    const hasCome = isRepeated && event.target instanceof Element && !isSameThing(tap.target, event.target)
    if (!isSecond && !hasCome) return
    event.stopImmediatePropagation()
    if (event.type === 'click') event.preventDefault()
  }
  for (const name of ['mousedown', 'mouseup', 'click'] as const) listen(name, keepBack)

  return () => controller.abort()
}

function endAs(cancelled: Event, event: Event) {
  event.stopImmediatePropagation()
  event.target?.dispatchEvent(cancelled)
}

/** In a browser the guard sees every tap. */
export const heedSecondTap: HeedSecondTap =
  onTap =>
  (...args) =>
    onTap?.(...args)
