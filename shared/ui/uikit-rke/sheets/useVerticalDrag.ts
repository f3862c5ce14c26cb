import {usePersistCallback} from '@vandro/hooks'
import {useState} from 'react'
import {PanResponder, type PanResponderGestureState} from 'react-native'
import {dropPress} from '~/platform/touch/dropPress'

/** Less than a scroll view's own, so that a sheet is asked first. */
const SLOP = 4

/** Downwards is positive. */
export interface Drag {
  distance: number
  /** Points in a millisecond. */
  speed: number
}

interface Handlers {
  wants(direction: 'up' | 'down'): boolean
  onStart?(): void
  onMove(distance: number): void
  onEnd(drag: Drag): void
}

/** Props for a view that takes a vertical drag away from whatever lies inside it. */
export function useVerticalDrag(handlers: Handlers) {
  const current = usePersistCallback(() => handlers)
  const [responder] = useState(() => {
    function end(_: unknown, {dy, vy}: PanResponderGestureState) {
      dropPress()
      current().onEnd({distance: dy, speed: vy})
    }
    return PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, {dx, dy}) =>
        Math.abs(dy) > Math.max(SLOP, Math.abs(dx)) && current().wants(dy > 0 ? 'down' : 'up'),
      onPanResponderGrant: () => current().onStart?.(),
      onPanResponderMove: (_, {dy}) => current().onMove(dy),
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: end,
      onPanResponderTerminate: end,
    })
  })
  return responder.panHandlers
}
