import debounce from 'lodash/debounce'
import {useEffect, useMemo, useState} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native'

const DEBOUNCE_MS = 100

/**
 * Tells at which edges of a scroll area more content lies, for a header and a footer that draw their own lines. Both are
 * off until it has been scrolled.
 */
export function useScrollDividers({threshold = 10} = {}) {
  const [showTopDivider, setTop] = useState(false)
  const [showBottomDivider, setBottom] = useState(false)

  const update = useMemo(
    () =>
      debounce(
        ({contentOffset, contentSize, layoutMeasurement}: NativeScrollEvent) => {
          setTop(contentOffset.y > threshold)
          setBottom(contentOffset.y < contentSize.height - layoutMeasurement.height - threshold)
        },
        DEBOUNCE_MS,
        {leading: true},
      ),
    [threshold],
  )
  useEffect(() => update.cancel, [update])

  const scrollHandler = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => update(nativeEvent)
  return {scrollHandler, showTopDivider, showBottomDivider}
}
