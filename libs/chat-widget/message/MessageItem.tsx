/*
 * Lays a message out as a row: the author's avatar or an empty space of the same width, then a
 * column with the bubble and, above the first inbound one of a group, the host's author line. The
 * layout options decide where the avatar stands and whether the time and status show. MessageItem
 * wraps MessageRow in an error boundary, which reports a failed render as a fatal event.
 */
import {memo} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {CHAT_EVENTS, type EnrichedMessage, eventReporter, withErrorBoundary} from '~/libs/chat-widget-core'
import {CircleDiameterBySize, createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {useScrollContext} from '../list/ScrollContainer'
import {useOptions} from '../options/options'
import {describeRenderError} from '../primitives/describeRenderError'
import {AuthorAvatar} from './AuthorAvatar'
import {Message} from './Message'

interface Props {
  message: EnrichedMessage
  isFirstInGroup: boolean
  isLastInGroup: boolean
  style: StyleProp<ViewStyle>
}

/** One row of the list. A row that fails to draw shows nothing, and the others go on. */
export const MessageItem = memo(
  withErrorBoundary(MessageRow, {
    onError: (error, {componentStack}, {message}) =>
      eventReporter.fatal({
        type: CHAT_EVENTS.MESSAGE_RENDER_ERROR,
        msgData: {componentStack: componentStack ?? '', messageId: message._id || message.$key},
        error: describeRenderError(error),
      }),
  }),
)

/**
 * Must stay a function declaration: MessageItem above needs it while the module loads, and a const
 * would not be set yet.
 */
function MessageRow({message, isFirstInGroup, isLastInGroup, style}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {layout, swap} = useOptions()
  const {noteRow} = useScrollContext()
  const {$type, author} = message
  const position = $type === 'system' ? 'none' : layout.avatarPosition[$type]
  // With 'bottom' and a group of three, the first two rows get the empty space and the third the
  // avatar, so the bubbles line up.
  const hasAvatar =
    position === 'every' || (position === 'top' && isFirstInGroup) || (position === 'bottom' && isLastInGroup)

  return (
    <View ref={row => noteRow(message._id, row)} style={[styles.row, style]}>
      {hasAvatar && <AuthorAvatar author={author} style={position !== 'top' && styles.atBottom} />}
      {!hasAvatar && position !== 'none' && <View style={styles.avatarRoom} />}
      <View style={styles.column}>
        {$type === 'inbound' && isFirstInGroup && swap.message?.authorName?.(author, message)}
        <Message
          message={message}
          withStatus={layout.displayReadStatusPredicate(message)}
          withTime={layout.displayTimePredicate(message)}
          style={styles[$type]}
        />
      </View>
    </View>
  )
}

const line = {width: '100%', flexShrink: 1, flexDirection: 'row'} as const

/**
 * avatarRoom must match the size 'xs' that AuthorAvatar draws.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  row: {flexDirection: 'row', gap: spaces[2]},
  atBottom: {alignSelf: 'flex-end'},
  avatarRoom: {width: CircleDiameterBySize.xs},
  column: {flex: 1},
  inbound: {...line, justifyContent: 'flex-start'},
  outbound: {...line, justifyContent: 'flex-end'},
  system: {...line, justifyContent: 'center'},
}))
