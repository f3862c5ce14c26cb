import {usePersistCallback} from '@vandro/hooks'
import {createContext, type ReactNode, useMemo} from 'react'
import {Gesture, GestureDetector, type PanGesture} from 'react-native-gesture-handler'
import {type SharedValue, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {dropPress} from '~/platform/touch/dropPress'

/** Just less than a phone's lists have, so that a sheet is asked first, and a finger that trembles still taps. */
const SLOP = 7

/** Downwards is positive. */
export interface Drag {
  distance: number
  /** Points in a millisecond. */
  speed: number
}

interface Props {
  /** Whether a drag in that direction moves the sheet, rather than what lies inside. */
  up?: boolean
  down?: boolean
  onStart?(): void
  onMove(distance: number): void
  onEnd(drag: Drag): void
  /** One view. */
  children: ReactNode
}

/** What a list in the sheet needs, to share the finger with it. */
export const SheetDragContext = createContext<{
  pan: PanGesture
  takesDragUp: boolean
  isListTouched: SharedValue<boolean>
  listOffset: SharedValue<number>
} | null>(null)

/**
 * Moves a sheet with the finger. Who gets the finger is decided on the thread that hears of it first: when the script
 * hears of a quick drag, an Android phone is scrolling the list already.
 */
export function VerticalDrag({up = false, down = false, onStart, onMove, onEnd, children}: Props) {
  const isListTouched = useSharedValue(false)
  const listOffset = useSharedValue(0)
  const touch = useSharedValue<{x: number; y: number} | undefined>(undefined)
  const start = usePersistCallback(() => onStart?.())
  const move = usePersistCallback(onMove)
  const end = usePersistCallback((drag: Drag) => {
    dropPress()
    onEnd(drag)
  })

  const pan = useMemo(
    () =>
      Gesture.Pan()
        .enabled(up || down)
        .manualActivation(true)
        .onTouchesDown(({allTouches: [finger], numberOfTouches}) => {
          if (finger && numberOfTouches === 1) touch.value = {x: finger.absoluteX, y: finger.absoluteY}
        })
        .onTouchesMove(({allTouches: [finger]}, gesture) => {
          if (!touch.value || !finger) return
          const x = finger.absoluteX - touch.value.x
          const y = finger.absoluteY - touch.value.y
          if (Math.hypot(x, y) <= SLOP) return
          touch.value = undefined
          // A list that is scrolled goes back to its top first.
          const isWanted = y < 0 ? up : down && !(isListTouched.value && listOffset.value > 0)
          if (isWanted && Math.abs(y) > Math.abs(x)) gesture.activate()
          else gesture.fail()
        })
        .onStart(() => scheduleOnRN(start))
        .onUpdate(({translationY}) => scheduleOnRN(move, translationY))
        .onEnd(({translationY, velocityY}) => {
          scheduleOnRN(end, {distance: translationY, speed: velocityY / 1000})
        }),
    [up, down, touch, isListTouched, listOffset, start, move, end],
  )

  const drag = useMemo(
    () => ({pan, takesDragUp: up, isListTouched, listOffset}),
    [pan, up, isListTouched, listOffset],
  )
  return (
    <SheetDragContext value={drag}>
      <GestureDetector gesture={pan}>{children}</GestureDetector>
    </SheetDragContext>
  )
}
