/*
 * Shows the quoted message as a summary on a tinted block. A press calls highlightMessage with its
 * id, and the bubble whose id the context then names blinks.
 */
import {type EnrichedMessage, getMessageAuthorName, useChatContext} from '~/libs/chat-widget-core'
import {TouchableOpacity} from '~/platform/touch'
import {useTheme} from '~/shared/ui/uikit'
import {MessageSummary, useSummaryOf} from './MessageSummary'

interface Props {
  /** The quoted message. */
  message: EnrichedMessage
  /** Of the bubble around the quote. */
  $type: EnrichedMessage['$type']
}

/** A press leads to the quoted message. */
export function ReplyMessage({message, $type}: Props) {
  const {colors, radii} = useTheme()
  const {highlightMessage} = useChatContext()
  const summary = useSummaryOf(message)
  // An inbound bubble is g200 itself, so a quote in that colour would vanish in it.
  const backgroundColor = $type === 'inbound' ? colors.g280 : colors.g200
  return (
    <TouchableOpacity
      style={{minHeight: 48, borderRadius: radii.s, backgroundColor}}
      onPress={() => highlightMessage(message._id)}
    >
      <MessageSummary title={getMessageAuthorName(message.author)} {...summary} />
    </TouchableOpacity>
  )
}
