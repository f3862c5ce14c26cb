import {useFocusedRowInView} from '@vandro/utils-rn'
import {useRef} from 'react'
import type {View} from 'react-native'
import {PAYMENT_METHODS_FORM_BORDER_RADIUS} from '~/modules/payment'

const GAP_ABOVE_COMMENT = 10

export type FormScroll = ReturnType<typeof useFormScroll>

/** Brings a part of the form into sight: the row that is being typed in, or the field that keeps the bid from leaving. */
export function useFormScroll() {
  const focusedRow = useFocusedRowInView(PAYMENT_METHODS_FORM_BORDER_RADIUS)
  const {scrollRef, contentRef} = focusedRow
  const commentRef = useRef<View>(null)
  return {
    ...focusedRow,
    commentRef,
    toTop: () => scrollRef.current?.scrollTo({y: 0, animated: true}),
    toComment() {
      if (contentRef.current)
        commentRef.current?.measureLayout(contentRef.current, (_x, y) =>
          scrollRef.current?.scrollTo({y: y - GAP_ABOVE_COMMENT}),
        )
    },
  }
}
