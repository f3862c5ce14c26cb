/*
 * Draws the list's two dividers, the date line and the unread line, as a text between two thin
 * rules. Both go through one memoized separator and give it style constants from rowStyles, which
 * also turn the divider upright in the inverted list.
 */
import {memo} from 'react'
import {StyleSheet, View, type ViewProps} from 'react-native'
import {getReadableDate} from '~/libs/chat-widget-core'
import {type ColorName, useTheme} from '~/shared/ui/uikit'
import {Typography} from '../primitives/Typography'
import {DATE_LINE_STYLE, UNREAD_LINE_STYLE} from './rowStyles'
import type {DateSection} from './sections'

interface Props extends ViewProps {
  text: string
  color?: ColorName
  lineColor?: ColorName
}

/**
 * The memo compares props shallowly, so callers must pass a style that keeps its identity; an
 * object made inline would have the line drawn again on every list render.
 */
const MessageListSeparator = memo(function MessageListSeparator({
  color = 'g400',
  lineColor = 'g200',
  style,
  text,
  ...viewProps
}: Props) {
  const line = [styles.line, {backgroundColor: useTheme().colors[lineColor]}]
  return (
    <View {...viewProps} style={[styles.row, style]}>
      <View style={line} />
      <Typography font="BodyS" color={color} style={styles.text}>
        {text}
      </Typography>
      <View style={line} />
    </View>
  )
})

/** The line is remembered by its text and not by its date: after midnight "Сегодня" has to become "Вчера". */
export function renderDateSeparator({section: {data}}: {section: DateSection}) {
  // One message is enough, since a section holds a single day. An empty section passes undefined
  // on instead of throwing.
  const day = getReadableDate(data[0]?.dateCreated, {
    useRelativeDates: true,
    useOptionalYear: true,
    withTZ: false,
  })
  return <MessageListSeparator style={DATE_LINE_STYLE} text={day} />
}

export const UnreadLine = memo(function UnreadLine() {
  return (
    <MessageListSeparator
      color="zelkoBrand"
      lineColor="zelkoBrand"
      aria-label="Начало непрочитанных сообщений"
      style={UNREAD_LINE_STYLE}
      text="Новые сообщения"
    />
  )
})

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  line: {flex: 1, height: 1},
  text: {marginHorizontal: 8},
})
