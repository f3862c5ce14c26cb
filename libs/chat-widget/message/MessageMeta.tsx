/*
 * Shows the time of a message, with a stamp before it if the message was edited, and optionally
 * how far its delivery has come. MessageStateIcon turns state and isRead into a spinner, a single
 * or a double check, or nothing.
 */
import {memo} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {EDITED_MESSAGE_STAMP, type EnrichedMessage, getReadableTime, NBSP} from '~/libs/chat-widget-core'
import {useTheme} from '~/shared/ui/uikit'
import {Icon} from '~/shared/ui/uikit/icons'
import {useOptions} from '../options/options'
import {Spinner} from '../primitives/Spinner'
import {Typography} from '../primitives/Typography'
import {MESSAGE_CHECK_LOCATOR, MESSAGE_DOUBLE_CHECK_LOCATOR} from '../testIds'

interface Delivery {
  state: EnrichedMessage['$state']
  isRead: boolean
}

interface Props extends Delivery {
  timestamp: string
  isUpdated: boolean
  withStatus: boolean
  style: StyleProp<ViewStyle>
}

/**
 * Shared by the spinner and the checks, so the row keeps its width when one gives way to the
 * other.
 */
const MARK_SIZE = 16

export const MessageMeta = memo(function MessageMeta({
  timestamp,
  state,
  isUpdated,
  isRead,
  withStatus,
  style,
}: Props) {
  const time = getReadableTime(timestamp, 'H:mm', false)
  return (
    <View style={[styles.row, style]}>
      <Typography font="BodyS" color="g450" testID="message_meta">
        {isUpdated ? `${EDITED_MESSAGE_STAMP}${NBSP}${time}` : time}
      </Typography>
      {withStatus && <MessageStateIcon state={state} isRead={isRead} />}
    </View>
  )
})

function MessageStateIcon({state, isRead}: Delivery) {
  const {colors} = useTheme()
  const {messageIconReadColor} = useOptions().layout
  // A failure has its mark beside the bubble.
  if (state === 'error') return null
  // Any other state that is set shows the spinner, so isRead counts only for a message with an
  // empty state.
  if (state) return <Spinner size={MARK_SIZE} color="g450" style={styles.mark} />
  return (
    <Icon
      name={isRead ? 'doubleCheck' : 'check'}
      size={MARK_SIZE}
      color={colors[isRead ? messageIconReadColor : 'g450']}
      style={styles.mark}
      testID={isRead ? MESSAGE_DOUBLE_CHECK_LOCATOR : MESSAGE_CHECK_LOCATOR}
    />
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  mark: {marginLeft: 2},
})
