import type {GestureResponderEvent, ViewProps} from 'react-native'
import {dropPress} from '../touch/dropPress'

/** A finger that has gone this far to the left, and less far up or down, drags the row. */
const DRAG_STARTS_AFTER = 10
/** A released row counts as being where its speed would carry it in this time. */
const COASTS_MS = 50
const SLIDE_MS = 200

interface Row {
  element(): unknown
  isEnabled(): boolean
  onOpen(): void
}

const fingerOf = ({nativeEvent: {pageX, pageY, timestamp}}: GestureResponderEvent) => ({
  x: pageX,
  y: pageY,
  time: timestamp,
})

/** Moves the row's element by itself, so that nothing is drawn again while a finger drags it. */
export function createSlide(row: Row) {
  let start = {x: 0, y: 0, time: 0}
  let last = start
  let speed = 0
  let isMoved = false
  let isOpen = false
  let arrival: ReturnType<typeof setTimeout> | undefined

  function moveTo(offset: string, duration = 0) {
    clearTimeout(arrival)
    isMoved = offset !== '0'
    const element = row.element()
    if (!(element instanceof HTMLElement)) return
    element.style.transition = duration ? `transform ${duration}ms ease-out` : ''
    element.style.transform = isMoved ? `translateX(${offset})` : ''
  }

  function openRight() {
    if (isOpen) return
    isOpen = true
    moveTo('-100%', SLIDE_MS)
    arrival = setTimeout(row.onOpen, SLIDE_MS)
  }

  function close(duration = SLIDE_MS) {
    isOpen = false
    if (isMoved) moveTo('0', duration)
  }

  function release() {
    dropPress()
    const element = row.element()
    const width = element instanceof HTMLElement ? element.offsetWidth : 0
    if (isMoved && start.x - (last.x + speed * COASTS_MS) > width / 2) openRight()
    else close()
  }

  const responder: ViewProps = {
    onStartShouldSetResponderCapture(event) {
      start = fingerOf(event)
      last = start
      return false
    },
    onMoveShouldSetResponderCapture(event) {
      const {x, y} = fingerOf(event)
      return row.isEnabled() && !isOpen && start.x - x > Math.max(DRAG_STARTS_AFTER, Math.abs(y - start.y))
    },
    onResponderMove(event) {
      const finger = fingerOf(event)
      if (finger.time > last.time) speed = (finger.x - last.x) / (finger.time - last.time)
      last = finger
      moveTo(`${Math.min(finger.x - start.x, 0)}px`)
    },
    onResponderTerminationRequest: () => false,
    onResponderRelease: release,
    onResponderTerminate: () => close(),
  }

  return {responder, handle: {openRight, close: () => close()}, reset: () => close(0)}
}
