/*
 * Draws a message as a bubble inside a HoldItem, with its route buttons under the bubble and a
 * failure icon beside the whole. The message is first reduced to images, reactions and buttons,
 * each undefined when there is nothing to draw, and these then choose both the parts and the
 * bubble's width and padding. Presses in the text go through useMessagePresses, and a press on an
 * album picture goes to the context's onMessageImage along with the message. A deleted message
 * loses its images, reactions and buttons, but its quote and routes are still drawn.
 */
import {memo, useMemo} from 'react'
import {type GestureResponderEvent, type StyleProp, View, type ViewStyle} from 'react-native'
import Animated from 'react-native-reanimated'
import {
  type EnrichedMessage,
  hasImageContent,
  type MessageImage,
  useChatContext,
} from '~/libs/chat-widget-core'
import {createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon24AlertCircle} from '~/shared/ui/uikit/icons'
import {HoldItem} from '../menu/HoldItem'
import {MessageReactions} from '../reactions/MessageReactions'
import {MESSAGE_TEXT_CONTAINER} from '../testIds'
import {
  MESSAGE_MEDIA_WIDTH,
  MESSAGE_MEDIA_WIDTH_SINGLE,
  MESSAGE_PADDING_HORIZONTAL,
  MESSAGE_PADDING_VERTICAL,
  MESSAGE_WITH_REACTIONS_PADDING_BOTTOM,
  REACTIONS_OVERHANG,
} from './geometry'
import {MediaAlbum} from './MediaAlbum'
import {MessageButtons} from './MessageButtons'
import {MessageMeta} from './MessageMeta'
import {MessageText} from './MessageText'
import {ReplyMessage} from './ReplyMessage'
import {RouteButtons} from './RouteButtons'
import {useHighlight} from './useHighlight'
import {useMessagePresses} from './useMessagePresses'

interface Props {
  message: EnrichedMessage
  withTime: boolean
  /**
   * Counts only together with withTime, because the status is drawn inside MessageMeta. The
   * failure icon depends on neither.
   */
  withStatus: boolean
  style: StyleProp<ViewStyle>
}

const LOST_PHOTOS = {text: 'Не удалось отправить фото'}

/** A bubble with all that belongs to it: its routes, its long-press menu and the mark of a failure. */
export const Message = memo(function Message({message, withTime, withStatus, style}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const {onMessageImage, highlightMessageId, highlightMessage} = useChatContext()
  const {_id, $type, isDeleted, replyTo, dateCreated, dateEdited} = message
  // highlightMessage serves as the end callback too: it is called without an id once the blinks
  // are over. It is a dependency of the hook's effect, so a new function on each render would
  // start the blink anew.
  const highlight = useHighlight(highlightMessageId === _id, highlightMessage)
  const presses = useMessagePresses(message)
  // Stays undefined when the context has no onMessageImage, which disables the album's tiles. The
  // memo keeps the function the same between renders, as otherwise the memoised album and its
  // tiles would render again each time.
  const openImage = useMemo(
    () =>
      onMessageImage &&
      ((image: MessageImage, event: GestureResponderEvent) => onMessageImage(image, message, event)),
    [onMessageImage, message],
  )

  const images = !isDeleted && hasImageContent(message) ? message.images : undefined
  // Photos that didn't leave are gone once the app has been ended.
  const isLostPhoto = message.$state === 'error' && !images && !message.$content.text
  // An empty list is turned into undefined, because it would be truthy below and bring the
  // reactions' padding with it.
  const reactions = !isDeleted && message.reactions?.length ? message.reactions : undefined
  const buttons = !isDeleted && message.buttons?.length ? message.buttons : undefined
  // The album's lines are 100% wide, so the bubble needs a width of its own for them: 200 for one
  // picture, 300 for more. A text bubble grows with its content from 77 up.
  const width = images ? (images.length === 1 ? styles.onePicture : styles.album) : styles.textOnly

  return (
    <View testID={`chat_message_${_id}`} style={style}>
      <HoldItem message={message}>
        <Animated.View
          style={[styles.bubble, styles[$type], width, reactions && styles.withReactions, highlight]}
        >
          {replyTo && (
            <View style={[styles.quote, !images && styles.quoteAboveText]}>
              <ReplyMessage message={replyTo} $type={$type} />
            </View>
          )}
          {images && <MediaAlbum images={images} onImagePress={openImage} />}
          <View
            testID={MESSAGE_TEXT_CONTAINER}
            style={[styles.text, (buttons || $type === 'system') && styles.wholeLine]}
          >
            <MessageText
              content={isLostPhoto ? LOST_PHOTOS : message.$content}
              isDeleted={isDeleted}
              style={$type === 'system' && styles.centred}
              {...presses}
            />
            {buttons && <MessageButtons messageId={_id} buttons={buttons} style={styles.buttons} />}
          </View>
          {withTime && (
            <MessageMeta
              state={message.$state}
              timestamp={dateCreated}
              isUpdated={!isDeleted && !!dateEdited && dateEdited !== dateCreated}
              isRead={message.$whoRead.length > 0}
              withStatus={withStatus}
              style={styles.meta}
            />
          )}
          {reactions && (
            <MessageReactions
              reactions={reactions}
              style={[styles.reactions, $type === 'outbound' ? styles.atRight : styles.atLeft]}
            />
          )}
        </Animated.View>
        {!!message.routes?.length && <RouteButtons message={message} />}
      </HoldItem>
      {message.$state === 'error' && (
        <Icon24AlertCircle testID="message_failed" color={colors.error300} style={styles.failure} />
      )}
    </View>
  )
})

/**
 * inbound, outbound and system are looked up by $type and must keep its values as names. A quote
 * above text drops its bottom padding, since the text brings 8 of its own, while one above
 * pictures keeps 12. The reactions are out of the flow, so the bubble's bottom padding grows from
 * 8 to 12 to keep its content clear of them.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  // The time takes the end of the text's line where it fits there, and else a line of its own.
  bubble: {
    zIndex: 1,
    maxWidth: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingBottom: MESSAGE_PADDING_VERTICAL,
    borderRadius: radii.l,
  },
  inbound: {backgroundColor: colors.g200, borderBottomLeftRadius: radii.xxs},
  outbound: {backgroundColor: colors.g280, borderBottomRightRadius: radii.xxs},
  system: {backgroundColor: colors.g100, borderWidth: 1, borderColor: colors.g200},
  textOnly: {minWidth: 77},
  onePicture: {width: MESSAGE_MEDIA_WIDTH_SINGLE},
  album: {width: MESSAGE_MEDIA_WIDTH},
  withReactions: {paddingBottom: MESSAGE_WITH_REACTIONS_PADDING_BOTTOM},
  quote: {width: '100%', padding: 12},
  quoteAboveText: {paddingBottom: 0},
  text: {
    flexShrink: 1,
    maxWidth: '100%',
    paddingTop: MESSAGE_PADDING_VERTICAL,
    paddingHorizontal: MESSAGE_PADDING_HORIZONTAL,
  },
  wholeLine: {flexGrow: 1},
  centred: {textAlign: 'center'},
  buttons: {marginTop: spaces[2], marginBottom: spaces[1]},
  meta: {marginLeft: 'auto', marginRight: 12, alignSelf: 'flex-end'},
  reactions: {position: 'absolute', bottom: -REACTIONS_OVERHANG},
  atLeft: {left: 10},
  atRight: {right: 10},
  failure: {alignSelf: 'flex-end', marginLeft: spaces[2], marginBottom: spaces[1]},
}))
