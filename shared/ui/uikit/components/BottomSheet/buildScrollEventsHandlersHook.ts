// No screen reaches this.
import {
  type ScrollEventHandlerCallbackType,
  type ScrollEventsHandlersHookType,
  useScrollEventsHandlersDefault,
} from '@gorhom/bottom-sheet'
import {useCallback} from 'react'
import type {NativeScrollEvent} from 'react-native'
import {scheduleOnRN} from 'react-native-worklets'

type Listener = (event: NativeScrollEvent) => void
type Listeners = Partial<Record<'onScroll' | 'onBeginDrag' | 'onEndDrag' | 'onMomentumEnd', Listener>>

function useHandler(ownHandler: ScrollEventHandlerCallbackType | undefined, listener: Listener | undefined) {
  return useCallback<ScrollEventHandlerCallbackType>(
    (event, context) => {
      'worklet'
      ownHandler?.(event, context)
      if (listener) scheduleOnRN(listener, event)
    },
    [ownHandler, listener],
  )
}

/**
 * A `scrollEventsHandlersHook` for a list in a sheet: the library's own handlers, and then the listeners on the
 * script thread. In a browser the library calls no such hook, only the list's `onScroll`.
 */
export function buildScrollEventsHandlersHook(listeners: Listeners): ScrollEventsHandlersHookType {
  // biome-ignore lint/correctness/noComponentHookFactories: the library takes a hook, which the caller builds once.
  return function useScrollEventsHandlers(scrollable, contentOffsetY) {
    const own = useScrollEventsHandlersDefault(scrollable, contentOffsetY)
    return {
      handleOnScroll: useHandler(own.handleOnScroll, listeners.onScroll),
      handleOnBeginDrag: useHandler(own.handleOnBeginDrag, listeners.onBeginDrag),
      handleOnEndDrag: useHandler(own.handleOnEndDrag, listeners.onEndDrag),
      handleOnMomentumEnd: useHandler(own.handleOnMomentumEnd, listeners.onMomentumEnd),
    }
  }
}
