/*
 * Draws a heading with an optional subtitle under it and an optional part at its right, all inside
 * one pressable area. Props that the row doesn't name are passed on to the heading, after its
 * defaults, so a caller's `color` wins over `textPrimary`.
 */
import type {ComponentProps, ReactNode} from 'react'
import {Pressable, type StyleProp, View, type ViewStyle} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {changeRgbaAlpha} from '../../utils/changeRgbaAlpha'
import {createAnimatedFunctionComponent} from '../../utils/createAnimatedFunctionComponent'
import {Typography, type TypographyProps} from '../Typography/Typography'

/**
 * Made once, outside the component: made during a render, it would be a new type each time and the
 * heading would be mounted again.
 */
const Heading = createAnimatedFunctionComponent(Typography)

/** What is not named here goes to the heading. */
export interface TitleRowProps extends Omit<TypographyProps, 'style' | 'onPress' | 'ref'> {
  headingStyle?: ComponentProps<typeof Heading>['style']
  subtitle?: ReactNode
  trailing?: ReactNode
  /**
   * Takes away the horizontal padding of the row; nothing else changes.
   */
  noMargin?: boolean
  /**
   * A press anywhere in the row counts, also on the subtitle.
   */
  onPress?(): void
  style?: StyleProp<ViewStyle>
}

export function TitleRow({
  font = 'HeadingM',
  headingStyle,
  subtitle,
  trailing,
  noMargin,
  onPress,
  style,
  ...heading
}: TitleRowProps) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Pressable onPress={onPress} style={style}>
      <View style={[styles.row, !noMargin && styles.margin]}>
        <View style={styles.texts}>
          <Heading font={font} color="textPrimary" style={headingStyle} {...heading} />
          {!!subtitle && (
            <Typography color="inherit" style={styles.subtitle}>
              {subtitle}
            </Typography>
          )}
        </View>
        {!!trailing && <View style={styles.trailing}>{trailing}</View>}
      </View>
    </Pressable>
  )
}

/**
 * The row aligns to the top, and the trailing part is at least one `HeadingM` line tall with its
 * content centred. A small icon therefore sits level with the first line of a heading in that
 * font, even when the heading wraps.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    ...theme.INTERNAL_highlightStyle,
  },
  margin: {paddingHorizontal: theme.spaces[6]},
  texts: {flex: 1},
  subtitle: {color: changeRgbaAlpha(theme.colors.g500, 0.5)},
  trailing: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: theme.oldFonts.HeadingM.lineHeight,
    marginLeft: 'auto',
    paddingLeft: theme.spaces[2],
  },
}))
