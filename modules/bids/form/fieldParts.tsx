import {NBSP} from '@vandro/utils'
import type {RefObject} from 'react'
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
export const focusHandlers = ({orderId, scroll}: BidForm, row?: RefObject<View | null>) => ({
  onFocus() {
    scroll.onRowFocusChange(row?.current ?? null)
    if (orderId) logUserStartsWritingClaim(orderId)
  },
  onBlur() {
    scroll.onRowFocusChange(null)
    if (orderId) logUserStopsWritingClaim(orderId)
  },
})
