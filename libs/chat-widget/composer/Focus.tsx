/*
 * Shows which message the composer answers or edits, with a way out of it. It holds no state of
 * its own: the message and the mode come from ChatSender, and the cross only calls back.
 */
import {memo} from 'react'
import {View} from 'react-native'
import {type EnrichedMessage, getMessageAuthorName} from '~/libs/chat-widget-core'
import {TouchableOpacity} from '~/platform/touch'
import {createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon} from '~/shared/ui/uikit/icons'
import {MessageSummary, useSummaryOf} from '../message/MessageSummary'

interface Props {
  message: EnrichedMessage
  mode: 'REPLY' | 'EDIT'
  /**
   * The bar may stay after this: for an edit useComposer asks first, and a refusal keeps the edit
   * open.
   */
  onCancelFocus(): void
}

/** The bar above the input with the message that is being answered or edited. */
export const Focus = memo(function Focus({message, mode, onCancelFocus}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const {description, imagesUrls} = useSummaryOf(message)
  // Also decides about the pictures: a reply shows them in the summary, an edit passes an empty
  // list, as the composer has its own previews.
  const isEdit = mode === 'EDIT'
  return (
    <View style={styles.bar}>
      <Icon name={isEdit ? 'edit' : 'reply'} size={24} color={colors.g450} />
      <MessageSummary
        title={isEdit ? 'Редактирование' : `В ответ ${getMessageAuthorName(message.author)}`}
        description={description}
        imagesUrls={isEdit ? [] : imagesUrls}
      />
      <TouchableOpacity role="button" aria-label="Отменить" hitSlop={8} onPress={onCancelFocus}>
        <Icon name="xCloseCircle" size={24} color={colors.g450} />
      </TouchableOpacity>
    </View>
  )
})

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spaces[2],
    paddingHorizontal: spaces[5],
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.g200,
  },
}))
