import {type RefObject, useMemo} from 'react'
import {type SharedValue, useSharedValue} from 'react-native-reanimated'
import {SCROLLABLE_TYPE} from '../constants'

export interface ScrollableRecord {
  /** The scrollable's own view. A browser has no numbers for views. */
  id: object
  type: SCROLLABLE_TYPE
  offsetY: SharedValue<number>
}

/** Which scrollable of a sheet came last, and how far it is scrolled. */
export function useScrollable() {
  const animatedScrollableType = useSharedValue<SCROLLABLE_TYPE>(SCROLLABLE_TYPE.UNDETERMINED)
  const animatedScrollableContentOffsetY = useSharedValue(0)
  /** A finger that came down beside the list moves the sheet, however far the list is scrolled. */
  const animatedScrollableTouched = useSharedValue(false)

  return useMemo(() => {
    let current: ScrollableRecord | undefined
    let previous: ScrollableRecord | undefined

    function makeCurrent(record: ScrollableRecord | undefined) {
      current = record
      animatedScrollableType.value = record?.type ?? SCROLLABLE_TYPE.UNDETERMINED
      animatedScrollableContentOffsetY.value = record?.offsetY.value ?? 0
    }

    return {
      animatedScrollableType,
      animatedScrollableContentOffsetY,
      animatedScrollableTouched,
      setScrollableRef(record: ScrollableRecord) {
        if (record.id === current?.id) return
        previous = current ?? previous
        makeCurrent(record)
      },
      removeScrollableRef(view: RefObject<object | null>) {
        if (view.current === current?.id) makeCurrent(previous)
      },
    }
  }, [animatedScrollableType, animatedScrollableContentOffsetY, animatedScrollableTouched])
}
