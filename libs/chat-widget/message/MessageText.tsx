/*
 * Draws a message's text, as markup if it has some and as plain text otherwise, or the stamp of a
 * deleted message.
 */
import type {StyleProp, TextStyle} from 'react-native'
import {type EnrichedMessage, hasHtmlContent} from '~/libs/chat-widget-core'
import {type MarkupPresses, MessageHtml} from '../html/MessageHtml'
import {useOptions} from '../options/options'
import {Typography} from '../primitives/Typography'
import {MESSAGE_TEXT_LOCATOR} from '../testIds'

interface Props extends MarkupPresses {
  content: EnrichedMessage['$content']
  isDeleted: boolean
  style: StyleProp<TextStyle>
}

export function MessageText({content, isDeleted, style, ...presses}: Props) {
  const {labels} = useOptions()
  if (!isDeleted && hasHtmlContent(content)) {
    // HTML would fold the line breaks of plain text into spaces. The pattern takes \r\n as one, so
    // it gives a single break.
    const html = content.isPlainText ? content.html.replace(/\r?\n/g, '<br>') : content.html
    return <MessageHtml html={html} textStyle={style} {...presses} />
  }
  return (
    <Typography font="BodyM" color={isDeleted ? 'g450' : 'g500'} style={style} testID={MESSAGE_TEXT_LOCATOR}>
      {isDeleted ? labels.messageDeletedStamp : content.text}
    </Typography>
  )
}
