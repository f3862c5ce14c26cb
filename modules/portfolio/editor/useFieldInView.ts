import {useRef} from 'react'
import type {LayoutChangeEvent, ScrollView} from 'react-native'
import {getLayoutHeight} from '~/shared/ui/uikit'

const GAP_BELOW_FIELD = 8

/** Scrolls to the field that is being typed in when the keyboard or a button takes the bottom of its scroll view. */
export function useFieldInView() {
  const ref = useRef<ScrollView>(null)
  const field = useRef({bottom: 0, hasFocus: false}).current

  function onLayout(event: LayoutChangeEvent) {
    const y = field.bottom + GAP_BELOW_FIELD - getLayoutHeight(event)
    if (field.hasFocus && y > 0) ref.current?.scrollTo({y, animated: false})
  }

  return {
    scrollProps: {ref, onLayout},
    fieldProps: {
      onFocus() {
        field.hasFocus = true
      },
      onBlur() {
        field.hasFocus = false
      },
    },
    /** For a view that begins with the content and ends with the field. */
    measureDownToField(event: LayoutChangeEvent) {
      field.bottom = getLayoutHeight(event)
    },
  }
}
