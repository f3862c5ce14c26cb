/*
 * Supplies small presentational parts that keep no state: a centred figure, a row with a figure, a
 * list of bullets and a link to the conditions. They draw ready-made strings from their props and
 * combine the game's common styles with the few defined at the end.
 */
import {openUrl} from '@vandro/rke-navigation'
import type {ComponentProps} from 'react'
import {Pressable, View} from 'react-native'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {game25CommonStylesheet} from './game25CommonStylesheet'

// What the game's screens and sheets are made of.

const LINK_TITLE = 'Подробные условия'

interface Figure {
  title: string
  value: string
  color?: ComponentProps<typeof Typography>['color']
}

/**
 * Shows `value` as it is given, so the caller formats the time and has to render again for it to
 * change.
 */
export function TimeBlock({title, value, color = 'g500'}: Figure) {
  const common = useStyleSheet(game25CommonStylesheet)
  return (
    <View style={[common.block, useStyleSheet(styleSheet).time]}>
      <Typography font="BodyL">{title}</Typography>
      <Typography font="HeadingL" color={color} testID="game25_time">
        {value}
      </Typography>
    </View>
  )
}

export function FigureRow({title, value, color = 'g500'}: Figure) {
  const common = useStyleSheet(game25CommonStylesheet)
  return (
    <View style={common.row}>
      <Typography font="BodyL" style={common.rest}>
        {title}
      </Typography>
      <Typography font="BodyLSemiBold" color={color}>
        {value}
      </Typography>
    </View>
  )
}

/**
 * The text itself is the key, so the texts of one list must differ. The bullets come back without
 * a wrapper, which leaves the spacing between them to the parent; an empty list draws nothing.
 */
export function Bullets({texts}: {texts: string[]}) {
  const common = useStyleSheet(game25CommonStylesheet)
  const styles = useStyleSheet(styleSheet)
  return texts.map(text => (
    <View key={text} style={styles.bullet}>
      <View style={styles.marker} />
      <Typography font="BodyL" style={common.rest}>
        {text}
      </Typography>
    </View>
  ))
}

export function Game25RulesLink({url, onClick}: {url: string; onClick?(): void}) {
  const styles = useStyleSheet(styleSheet)

  // `onClick` runs before the page is opened, and an error thrown in it would stop the opening.
  // The result of `openUrl` is not awaited.
  function open() {
    onClick?.()
    void openUrl(url, LINK_TITLE)
  }

  return (
    <Pressable role="link" style={styles.link} onPress={open}>
      <Typography font="BodyL" style={styles.linkText}>
        {LINK_TITLE}
      </Typography>
    </Pressable>
  )
}

/**
 * A radius of 3 on a 6 by 6 box makes the marker a circle; its top margin lowers it from the row's
 * upper edge towards the first line of text.
 */
const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  time: {alignItems: 'center', gap: spaces[1]},
  bullet: {flexDirection: 'row', gap: spaces[3]},
  marker: {width: 6, height: 6, marginTop: spaces[2], borderRadius: 3, backgroundColor: colors.g500},
  link: {padding: spaces[3]},
  linkText: {textAlign: 'center', textDecorationLine: 'underline'},
}))
