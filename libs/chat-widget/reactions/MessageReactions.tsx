/*
 * Shows a message's reactions as a small chip, and on a press opens a sheet with a row for each
 * reaction, its author and its time. The chat's context decides which rows may offer removal. The
 * sheet is given the chat's jotai store again, because its texts read the options from there. A
 * removal closes the sheet first and only then reaches the chat.
 */
import {Provider, useStore} from 'jotai'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {
  getMessageAuthorName,
  getReadableDate,
  getReadableTime,
  type MessageReaction,
  useChatContext,
} from '~/libs/chat-widget-core'
import {TouchableOpacity} from '~/platform/touch'
import {
  createStyleSheet,
  MicroBottomSheetAsModal,
  MicroBottomSheetScrollView,
  useModalSheet,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {AuthorAvatar} from '../message/AuthorAvatar'
import {Typography} from '../primitives/Typography'
import {Emoji} from './Emoji'

interface Props {
  reactions: MessageReaction[]
  /** Of the chip. */
  style: StyleProp<ViewStyle>
}

/** The chip under a bubble, and the sheet behind it that tells who has reacted. */
export function MessageReactions({reactions, style}: Props) {
  const styles = useStyleSheet(styleSheet)
  // In a read-only chat nobody can remove a reaction, not even his own.
  const {currentUser, isReadOnly, onMessageReactionRemove} = useChatContext()
  const sheet = useModalSheet()
  // The sheet is drawn outside the chat, and has to see this chat's options.
  const store = useStore()
  // Each type is drawn once, in the order of its first appearance, while the number beside them
  // counts reactions: types A, B, A give two emojis and a 3. A single reaction has no number.
  const types = [...new Set(reactions.map(({reactionType}) => reactionType))]

  /** A reaction without an id is still on its way to the server. */
  const isRemovable = ({id, author}: MessageReaction) => !isReadOnly && !!id && author._id === currentUser._id

  // Called only for a reaction that isRemovable has let through, so the id is there. The ids are
  // taken from the argument at the press, and the later frame doesn't depend on what the list
  // holds by then.
  function remove({messageId, id}: MessageReaction) {
    sheet.hide()
    // The last reaction takes the sheet along, which has to be closed by then.
    requestAnimationFrame(() => onMessageReactionRemove(messageId, id))
  }

  return (
    <>
      <TouchableOpacity testID="message_reactions" style={[styles.chip, style]} onPress={sheet.open}>
        {types.map(type => (
          <Emoji key={type} type={type} size={16} />
        ))}
        {reactions.length > 1 && (
          <Typography font="BodyS" color="g450">
            {reactions.length}
          </Typography>
        )}
      </TouchableOpacity>
      <MicroBottomSheetAsModal {...sheet.props} type="contentHeight" keyboardHandlingEnabled>
        <Provider store={store}>
          <MicroBottomSheetScrollView>
            {reactions.map(reaction => (
              <ReactionRow
                key={reaction.id}
                reaction={reaction}
                onRemove={isRemovable(reaction) ? () => remove(reaction) : undefined}
              />
            ))}
            <BottomFrame least={34} />
          </MicroBottomSheetScrollView>
        </Provider>
      </MicroBottomSheetAsModal>
    </>
  )
}

/**
 * One line of the sheet. Without onRemove there is no button, and the emoji moves up to the name.
 */
function ReactionRow({
  reaction: {author, createdAt, reactionType},
  onRemove,
}: {
  reaction: MessageReaction
  onRemove?(): void
}) {
  const styles = useStyleSheet(styleSheet)
  // The line made from this day is cut at its head when it's too long, so the time at its end
  // stays readable.
  const day = getReadableDate(createdAt, {useRelativeDates: true, useOptionalYear: true, withTZ: false})
  return (
    <View style={styles.row}>
      <AuthorAvatar author={author} circled={false} />
      <View style={styles.who}>
        <Typography font="BodyM" color="g500" numberOfLines={1}>
          {getMessageAuthorName(author)}
        </Typography>
        <Typography font="BodyS" color="g450" numberOfLines={1} ellipsizeMode="head">
          {`${day} в ${getReadableTime(createdAt, 'H:mm', false)}`}
        </Typography>
      </View>
      {onRemove && (
        <TouchableOpacity role="button" hitSlop={8} onPress={onRemove}>
          <Typography font="BodyM" color="g450">
            Удалить
          </Typography>
        </TouchableOpacity>
      )}
      <Emoji type={reactionType} size={24} />
    </View>
  )
}

/**
 * Both components share these styles. In a row, `who` takes all the width that is left, which
 * pushes the button and the emoji to the far edge and makes a long name shorten instead of pushing
 * them out. The caller's style is laid over `chip` and can change any of it.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii}}) => ({
  chip: {
    minHeight: 22,
    paddingHorizontal: 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    borderWidth: 1,
    borderColor: colors.g250,
    borderRadius: radii.s,
    backgroundColor: colors.g100,
  },
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 24,
  },
  who: {flex: 1},
}))
