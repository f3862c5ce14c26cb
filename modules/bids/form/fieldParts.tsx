import {usePersistCallback} from '@vandro/hooks'
import {NBSP} from '@vandro/utils'
import {type RefObject, useEffect, useRef} from 'react'
import type {View} from 'react-native'
import {logUserStartsWritingClaim, logUserStopsWritingClaim} from '~/entities/order'
import {Typography, useStyleSheet} from '~/shared/ui/uikit'
import {orderBidStyleSheet} from '../orderBidStyleSheet'
import type {BidForm} from './BidForm'

export function FieldTitle({
  label,
  isRequired,
  testID,
}: {
  label?: string
  isRequired?: boolean
  testID?: string
}) {
  const {title} = useStyleSheet(orderBidStyleSheet)
  return (
    <Typography font="inherit" style={title} testID={testID}>
      {label}
      {!!isRequired && <Typography font="inherit" color="error">{`${NBSP}*`}</Typography>}
    </Typography>
  )
}

/** For a field of the form: its row stays above the keyboard, and the client hears that somebody is writing a bid. */
export function useFocusHandlers({orderId, scroll}: BidForm, row: RefObject<View | null>) {
  const isWriting = useRef(false)

  function signal(isNowWriting: boolean) {
    if (!orderId || isNowWriting === isWriting.current) return
    isWriting.current = isNowWriting
    if (isNowWriting) logUserStartsWritingClaim(orderId)
    else logUserStopsWritingClaim(orderId)
  }

  // Android's back button takes the field away without a blur.
  const leave = usePersistCallback(() => signal(false))
  useEffect(() => leave, [leave])

  return {
    onFocus() {
      scroll.onRowFocusChange(row.current)
      signal(true)
    },
    onBlur() {
      scroll.onRowFocusChange(null)
      signal(false)
    },
  }
}
