import {NBSP} from '@vandro/utils'
import {logUserStartsWritingClaim, logUserStopsWritingClaim} from '~/entities/order'
import {Typography, useStyleSheet} from '~/shared/ui/uikit'
import {orderBidStyleSheet} from '../orderBidStyleSheet'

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

/** For a field of the form: the server tells the client that somebody is writing a bid. */
export const writingMarks = (orderId: string) => ({
  onFocus: () => void (orderId && logUserStartsWritingClaim(orderId)),
  onBlur: () => void (orderId && logUserStopsWritingClaim(orderId)),
})
