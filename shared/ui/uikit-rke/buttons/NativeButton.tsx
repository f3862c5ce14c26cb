/*
 * Builds a button from NativeTouchable by merging style lists and choosing what to draw inside.
 * Presses, the disabled state and the test ID go straight to the touchable, while size, type and
 * colour flags become styles here. Loading changes only the looks: the label turns transparent and
 * dots are laid over it.
 */
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {COLORS} from '../colors/COLORS'
import {AnimatedDots} from '../loaders/AnimatedDots'
import {CONSTRAINTS} from '../styles/CONSTRAINTS'
import {DEFAULT_BORDER_RADIUS} from '../styles/constants'
import {GlobalStyles} from '../styles/GlobalStyles'
import {INDENTS} from '../styles/INDENTS'
import {Typography} from '../styles/Typography'
import {Text} from '../text/Text'
import {Tokens} from '../tokens/Tokens'
import {NativeTouchable, type NativeTouchableProps, NativeTouchableType} from '../touchables/NativeTouchable'

/**
 * The constant and the type share a name, so one import serves both as value and as type.
 */
export const NativeButtonSize = {DEFAULT: 'DEFAULT', SMALL: 'SMALL', LARGE: 'LARGE'} as const
export type NativeButtonSize = keyof typeof NativeButtonSize

/**
 * These reach the touchable through `rest`. A name added here needs no further code, unless the
 * component takes it out of `rest`, as it does with `type`.
 */
type HandedOn =
  'onPress' | 'onLongPress' | 'type' | 'disabled' | 'effectColor' | 'testID' | 'accessibilityLabel'

export interface NativeButtonProps extends Pick<NativeTouchableProps, HandedOn | 'style' | 'children'> {
  /** Drawn unless there are children. */
  text?: string
  size?: NativeButtonSize
  secondary?: boolean
  bold?: boolean
  stretch?: boolean
  /**
   * Also sets a minimum width, besides replacing the default side padding.
   */
  withHorizontalPadding?: boolean
  /** A loading button still takes presses: pass `disabled` too where a second one would do harm. */
  isLoading?: boolean
  /** Of the same view as `style`, which wins. */
  buttonStyle?: StyleProp<ViewStyle>
  labelStyle?: StyleProp<TextStyle>
}

export function NativeButton({
  text,
  children,
  type = NativeTouchableType.raised,
  size = NativeButtonSize.DEFAULT,
  secondary,
  bold,
  stretch,
  withHorizontalPadding,
  isLoading,
  buttonStyle,
  style,
  labelStyle,
  ...rest
}: NativeButtonProps) {
  // Later entries win. The caller's `style` beats `buttonStyle` and the size, so a large button
  // given a height of 40 is 40 high. The disabled fill comes last, so no custom background can
  // hide that state.
  const containerStyles = [
    styles.button,
    withHorizontalPadding && styles.horizontalPadding,
    secondary && styles.secondaryButton,
    stretch && styles.stretchedButton,
    size === NativeButtonSize.SMALL && styles.smallButton,
    size === NativeButtonSize.LARGE && styles.largeButton,
    buttonStyle,
    style,
    rest.disabled && styles.disabledButton,
  ]
  // Transparent must stay last, or a colour from `labelStyle` would show through the dots. The
  // hidden text keeps its place, so the button doesn't change width when loading starts. The
  // disabled text colour is for the flat type alone; the others show the state by their fill.
  const labelStyles = [
    type === NativeTouchableType.flat ? styles.flatText : styles.raisedText,
    size === NativeButtonSize.SMALL && Typography.caption.m.regular,
    secondary && styles.secondaryButtonText,
    labelStyle,
    rest.disabled && type === NativeTouchableType.flat && styles.disabledFlatText,
    isLoading && styles.transparentText,
  ]
  // An empty text gives null and not an empty string, which React Native refuses directly inside a
  // view.
  const label = text ? (
    <Text numberOfLines={1} bold={bold} style={labelStyles}>
      {text}
    </Text>
  ) : null

  // Children replace the label altogether, so the label styles don't reach them: they stay visible
  // under the dots while loading.
  return (
    <NativeTouchable {...rest} type={type} style={containerStyles}>
      {children || label}
      {isLoading && (
        <View style={[StyleSheet.absoluteFill, GlobalStyles.centeredContent]}>
          <AnimatedDots size="large" dotStyle={styles.animatedDots} testID="activity_indicator" />
        </View>
      )}
    </NativeTouchable>
  )
}

/**
 * A small button is rounded by half its height, which gives it fully round ends. The side padding
 * comes from the default height and stays the same at the other sizes.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: CONSTRAINTS.DEFAULT_BUTTON_HEIGHT,
    paddingHorizontal: CONSTRAINTS.DEFAULT_BUTTON_HEIGHT / 3,
    borderRadius: DEFAULT_BORDER_RADIUS,
  },
  smallButton: {height: CONSTRAINTS.SMALL_BUTTON_HEIGHT, borderRadius: CONSTRAINTS.SMALL_BUTTON_HEIGHT / 2},
  largeButton: {height: CONSTRAINTS.LARGE_BUTTON_HEIGHT, borderRadius: INDENTS.NEW_PADDING_HALVED},
  horizontalPadding: {
    paddingHorizontal: INDENTS.BUTTON_DEFAULT_PADDING * 2,
    minWidth: CONSTRAINTS.BUTTON_MIN_WIDTH,
  },
  secondaryButton: {backgroundColor: Tokens.color.g200},
  stretchedButton: {width: '100%'},
  disabledButton: {backgroundColor: COLORS.g300},
  raisedText: {color: 'white'},
  flatText: {color: COLORS.blue500},
  secondaryButtonText: {color: COLORS.g500},
  disabledFlatText: {color: COLORS.g450},
  transparentText: {color: 'transparent'},
  animatedDots: {backgroundColor: COLORS.g100},
})
