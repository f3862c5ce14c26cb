import {useRef, useState} from 'react'
import type {MicroBottomSheetRef} from './types'

/** For the owner of a `MicroBottomSheetAsModal`, which takes `props`. */
export function useModalSheet(onClosed?: () => void) {
  const ref = useRef<MicroBottomSheetRef>(null)
  const [isVisible, setIsVisible] = useState(false)
  function hide() {
    setIsVisible(false)
    onClosed?.()
  }
  return {
    isVisible,
    open: () => setIsVisible(true),
    /** Lets the sheet slide away. */
    close: () => ref.current?.close(),
    /** Takes it away at once. */
    hide,
    props: {ref, isVisible, onClosed: hide},
  }
}

export type ModalSheet = ReturnType<typeof useModalSheet>
