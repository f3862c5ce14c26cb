/*
 * Lays out a card with an optional top line, a status in the corner, an icon or avatar, and the
 * texts. The status is positioned absolutely and takes no room in the layout, so its measured
 * width goes into state and becomes the right margin of the first text present: `topText`, else
 * `title`, else `text`. The second card of a stack is a sibling below the first, so the parent
 * lays out both.
 */
import {type ReactNode, useState} from 'react'
import {type LayoutChangeEvent, type StyleProp, View, type ViewStyle} from 'react-native'
import {os} from '~/platform/os'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import {Typography} from '../Typography/Typography'
import {DarkCard} from './DarkCard'

interface Props {
  text: string
  title?: string
  /** Stands in the top right corner, such as "сейчас". */
  status?: string
  icon?: ReactNode
  /**
   * Unlike `icon`, which gets a box 24 wide, it is drawn as it comes and brings its own size.
   */
  avatar?: ReactNode
  /** Drawn only before a `topText`. */
  topIcon?: ReactNode
  /**
   * Cut to one line, where `title` may wrap and `text` is cut after three.
   */
  topText?: string
  /** Shows the edge of a second card: more are waiting. */
  stack?: boolean
  style?: StyleProp<ViewStyle>
}

/** The card that tells of an event while the app is open. */
export function Notification({text, title, status, icon, avatar, topIcon, topText, stack, style}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {spaces, INTERNAL_highlightStyle} = useTheme()
  // Stays 0 until the status is laid out; the text beside it is then laid out again with the
  // margin.
  const [statusMargin, setStatusMargin] = useState(0)
  // Without a status this is false, so the width of an earlier one leaves no gap behind.
  const besideStatus = !!status && {marginRight: statusMargin}

  // Widths of 47.6 and 48.2 both give 48 plus the gap, so a change of less than a pixel can leave
  // the state as it was.
  function makeRoomForStatus({nativeEvent: {layout}}: LayoutChangeEvent) {
    // A status that takes no width needs no gap either.
    setStatusMargin(layout.width ? Math.round(layout.width) + spaces[2] : 0)
  }

  return (
    <>
      <DarkCard blurTint="dark" style={[styles.card, style, INTERNAL_highlightStyle]}>
        {!!topText && (
          <View style={[styles.topLine, besideStatus]}>
            {topIcon}
            <Typography
              font="BodyMSemiBold"
              color="textInvertedPrimary"
              numberOfLines={1}
              style={styles.shrinking}
            >
              {topText}
            </Typography>
          </View>
        )}
        {!!status && (
          <Typography
            font="BodyS"
            color="textInvertedSecondary"
            numberOfLines={1}
            style={styles.status}
            onLayout={makeRoomForStatus}
          >
            {status}
          </Typography>
        )}
        <View style={styles.body}>
          {!!icon && <View style={styles.icon}>{icon}</View>}
          {avatar}
          <View style={styles.shrinking}>
            {!!title && (
              <Typography font="BodyMSemiBold" color="textInvertedPrimary" style={!topText && besideStatus}>
                {title}
              </Typography>
            )}
            <Typography
              font="BodyS"
              color="textInvertedPrimary"
              numberOfLines={3}
              style={!topText && !title && besideStatus}
            >
              {text}
            </Typography>
          </View>
        </View>
      </DarkCard>
      {stack && (
        <View style={styles.stackStrip}>
          <DarkCard blurTint="systemUltraThinMaterialDark" style={styles.stackCard} />
        </View>
      )}
    </>
  )
}

/**
 * The strip is lower than the card inside it, which is pushed to the bottom and clipped, so just
 * its lower edge shows. Being two radii high, that card has room for full round corners. The limit
 * on the status width keeps a long status from squeezing the text beside it.
 */
const styleSheet = createStyleSheet(({theme: {spaces, radii}}) => ({
  card: {borderRadius: radii.m, padding: spaces[4]},
  topLine: {flexDirection: 'row', alignItems: 'center', gap: spaces[1], marginBottom: spaces[2]},
  status: {position: 'absolute', top: spaces[4], right: spaces[4], maxWidth: '32%'},
  body: {flexDirection: 'row', gap: spaces[2]},
  icon: {width: 24, marginTop: 6},
  shrinking: {flexShrink: 1},
  stackStrip: {
    height: spaces[2],
    marginHorizontal: spaces[5],
    overflow: 'hidden',
    justifyContent: 'flex-end',
  },
  stackCard: {height: 2 * radii.m, borderRadius: radii.m, opacity: os.select({android: 0.8, ios: 0.95})},
}))
