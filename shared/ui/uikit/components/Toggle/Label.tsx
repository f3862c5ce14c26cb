/*
 * Draws the row around a toggle and turns a tap on it into a call of `onChangeHandler`. The toggle
 * comes as the child and handles its own taps; the row adds the texts and sets the order of the
 * two.
 */
import type {PropsWithChildren, Ref} from 'react'
import {Pressable, type StyleProp, Text, View, type ViewStyle} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {TOKENS} from '../../tokens/TOKENS'
import type {ToggleProps} from './toggleLook'

interface Props
  extends PropsWithChildren,
    Pick<ToggleProps, 'label' | 'subtitle' | 'labelPosition' | 'fullWidth' | 'disabled' | 'testID'> {
  onChangeHandler: () => void
  style?: StyleProp<ViewStyle>
  ref?: Ref<View>
}

/** Puts a label beside a toggle and makes the row tappable. Without a label it is the toggle alone. */
export function Label({
  label,
  subtitle,
  labelPosition,
  fullWidth,
  disabled,
  onChangeHandler,
  style,
  children,
  ...props
}: Props) {
  const styles = useStyleSheet(styleSheet)
  // Without a label the subtitle, the row's style, its test ID and the ref are dropped as well.
  if (!label) return children

  // Dims the texts only; `Toggle` dims its own background.
  const dimmed = disabled && styles.disabled
  // A string subtitle gets the kit's font and dimming, an empty one draws nothing, and any other
  // node is drawn as it is.
  return (
    <Pressable
      {...props}
      disabled={disabled}
      onPress={onChangeHandler}
      style={[styles.row, labelPosition === 'start' && styles.reversed, fullWidth && styles.fullWidth, style]}
    >
      {children}
      <View style={styles.texts}>
        <Text style={[styles.label, dimmed]}>{label}</Text>
        {typeof subtitle === 'string'
          ? !!subtitle && (
              <Text testID="subtitle" style={[styles.subtitle, dimmed]}>
                {subtitle}
              </Text>
            )
          : subtitle}
      </View>
    </Pressable>
  )
}

/**
 * `flex-start` keeps the row as narrow as its content, so the empty space beside it takes no tap
 * unless `fullWidth` is set.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    gap: theme.spaces[3],
  },
  reversed: {flexDirection: 'row-reverse'},
  fullWidth: {width: '100%'},
  texts: {flexShrink: 1, justifyContent: 'center'},
  label: {...theme.fonts.bodyL, color: theme.colors.textPrimary},
  subtitle: {...theme.fonts.bodyS, color: theme.colors.textSecondary},
  disabled: {opacity: TOKENS.opacity.disabled},
}))
