/*
 * Tells message, content and action kinds apart with type guards, which check that the needed
 * content is there as well as the type name.
 */
import type {
  ChatMessage,
  EnrichedMessage,
  HtmlContent,
  ImageMessage,
  MessageAction,
  MessageContent,
} from './records'

type Pictures = Pick<ImageMessage, 'caption' | 'images'>

export const isImageMessage = <Message extends ChatMessage>(
  message: Message,
): message is Message & Pictures & {__typename: 'ImageMessage'} => message.__typename === 'ImageMessage'

/**
 * An image message whose picture list is empty doesn't count.
 */
export const hasImageContent = <Message extends ChatMessage>(
  message: Message,
): message is Message & Pictures & {__typename: 'ImageMessage'} =>
  isImageMessage(message) && message.images.length > 0

/**
 * Without formattedText, a message of these types is treated as not formatted.
 */
export const isFormatMessage = <Message extends ChatMessage>(
  message: Message,
): message is Message & {formattedText: string} =>
  (message.__typename === 'FormatMessage' || message.__typename === 'FormatSplitMessage') &&
  Boolean(message.formattedText)

/**
 * Tests for the field and not its value, so empty html counts too.
 */
export const hasHtmlContent = (content: MessageContent): content is HtmlContent => 'html' in content

export const getMessageText = (message: EnrichedMessage) => message.$content.text

export const isPhoneAction = (action: MessageAction): action is MessageAction & {phone: string} =>
  action.type === 'call' && Boolean(action.phone)
