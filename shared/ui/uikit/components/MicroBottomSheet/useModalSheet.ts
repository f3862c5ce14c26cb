import {useRef, useState} from 'react'
import type {MicroBottomSheetRef} from './types'

/** For the owner of a `MicroBottomSheetAsModal`, which takes `props`. */
export function useModalSheet(onClosed?: () => void) {
  const ref = useRef<MicroBottomSheetRef>(null)
  const [isVisible, setIsVisible] = useState(false)
  function takeAway() {
    setIsVisible(false)
    onClosed?.()
  }
  return {
    isVisible,
    open: () => setIsVisible(true),
    /** Lets the sheet slide away. */
    close: () => ref.current?.close(),
    /** Takes it away at once, without a slide. */
    hide: takeAway,
    props: {ref, isVisible, onClosed: takeAway},
  }
}

export type ModalSheet = ReturnType<typeof useModalSheet>
