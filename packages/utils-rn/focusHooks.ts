// No screen reaches this: screens take `useFocusEffect` from the navigation library.
import {useNavigation, useFocusEffect as useScreenFocusEffect} from '@react-navigation/native'
import {useCallback, useEffect, useRef} from 'react'
import {useNavigationCommonContext} from './NavigationCommonContext'

/** The navigation's focus effect, held back while `isFocusAllowed` is false. */
export function useFocusEffect(effect: () => void) {
  const {isFocusAllowed} = useNavigationCommonContext()
  useScreenFocusEffect(
    useCallback(() => {
      if (isFocusAllowed.value) effect()
    }, [effect, isFocusAllowed]),
  )
}

/** Follows the screen's focus without drawing it again. True until the first event, focused or not. */
export function useIsFocusedRef() {
  const navigation = useRef(useNavigation()).current
  const isFocused = useRef(true)
  useEffect(() => {
    const subscriptions = (['focus', 'blur'] as const).map(event =>
      navigation.addListener(event, () => {
        isFocused.current = event === 'focus'
      }),
    )
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe()
    }
  }, [navigation])
  return isFocused
}
