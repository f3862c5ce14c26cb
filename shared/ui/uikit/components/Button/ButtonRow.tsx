/*
 * Lays out the inside of a button that is not square: the label, a subtitle under it and an icon
 * at one side. A lone text is returned as a single `Typography`. Anything else becomes a column,
 * which stands by itself or, when there is an icon, shares a row with it. Children that are not
 * plain text are drawn as they come, so `font` and `color` do not reach them.
 */
import type {PropsWithChildren, ReactNode} from 'react'
import {View} from 'react-native'
import {screen} from '~/platform/screen'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import type {ColorName} from '../../tokens/colors'
import type {OldFontName} from '../../tokens/oldFonts'
import {isPlainText} from '../../utils/isPlainText'
import {Typography} from '../Typography/Typography'

interface ButtonRowProps extends PropsWithChildren {
  icon: ReactNode
  iconPosition: 'left' | 'right'
  subtitle?: string
  font: OldFontName
  color: ColorName
  fullWidth: boolean
}

export function ButtonRow({icon, iconPosition, subtitle, font, color, fullWidth, children}: ButtonRowProps) {
  const styles = useStyleSheet(rowStyles)
  // Larger letters would cut a label that fits in the usual size.
  const numberOfLines = screen.window().fontScale > 1 ? 2 : 1
  // Most buttons hold one text, and a long list feels each view around it.
  if (!icon && !subtitle && isPlainText(children)) {
    // The text carries the same `testID` as the column further down, so the content is found under
    // one name in either form.
    return (
      <Typography
        testID="uiButtonRowContent"
        font={font}
        color={color}
        numberOfLines={numberOfLines}
        style={styles.onlyLabel}
      >
        {children}
      </Typography>
    )
  }

  const isIconLeft = iconPosition === 'left'
  // If icon and gap take 32 at the left of a row 200 wide, a right margin of 32 leaves the label
  // 136, with its middle at 32 + 68 = 100. Without `fullWidth` this is `false`, which the style
  // list ignores, and the label is centred in the room beside the icon.
  const balance = fullWidth && (isIconLeft ? styles.balanceLeftIcon : styles.balanceRightIcon)

  // Next to an icon the column grows to fill the row and may also shrink, so a long label is cut
  // instead of pushing the icon out.
  const content = (
    <View
      testID="uiButtonRowContent"
      style={icon ? [styles.content, styles.fillRow, balance] : styles.content}
    >
      {isPlainText(children) ? (
        <Typography font={font} color={color} numberOfLines={numberOfLines} style={styles.label}>
          {children}
        </Typography>
      ) : (
        children
      )}
      {subtitle ? (
        <Typography
          testID="uiButtonRowSubtitle"
          font="BodyS"
          color={color}
          numberOfLines={1}
          style={styles.subtitle}
        >
          {subtitle}
        </Typography>
      ) : null}
    </View>
  )
  // The row serves only to place an icon, so without one the column needs no further view around
  // it.
  if (!icon) return content

  return (
    <View style={styles.row}>
      {isIconLeft && <View testID="uiButtonRowLeading">{icon}</View>}
      {content}
      {!isIconLeft && <View testID="uiButtonRowTrailing">{icon}</View>}
    </View>
  )
}

const rowStyles = createStyleSheet(({theme: {spaces}}) => ({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spaces[2]},
  content: {alignItems: 'center', maxWidth: '100%'},
  label: {textAlign: 'center'},
  onlyLabel: {textAlign: 'center', maxWidth: '100%'},
  fillRow: {flexGrow: 1, flexShrink: 1},
  // As wide as an icon and its gap, so that the label stays in the middle of the button.
  balanceLeftIcon: {marginRight: spaces[8]},
  balanceRightIcon: {marginLeft: spaces[8]},
  subtitle: {opacity: 0.5},
}))
