/*
 * Draws the comfort button from the look it is given and passes taps up, with no requests or
 * navigation of its own. The button is either a pill with text or a circle with the icon alone,
 * depending on the screen's width and on whether the subscription is active. An active
 * subscription also gets a coloured ring from the frame around the button.
 */
import {View} from 'react-native'
import type {ComfortEntryPoint} from '~/entities/ke-profile-entity'
import {ZelkoComfortSubscriptionEntryPointIcon} from '~/modules/comfort-subscription'
import {createStyleSheet, Typography, useScreenBreakpoint, useStyleSheet} from '~/shared/ui/uikit'
import {NativeTouchable} from '~/shared/ui/uikit-rke/touchables/NativeTouchable'
import {Stars} from './Stars'

/**
 * The height in both shapes, and the width of the round one. The active frame adds 2 of padding
 * and 2 of border on each side, so the ring measures 40 + 4 + 4 = 48 across.
 */
const SIZE = 40

interface Props {
  /**
   * Text, icon and colour may each be missing: the label and the fill then become undefined, and
   * the icon is left out. `background` holds one value, so stars and the discount mark never come
   * together.
   */
  look: ComfortEntryPoint
  /** The specialist has the subscription. */
  isActive: boolean
  onPress(): void
}

export function ComfortEntryButton({look: {text, icon, color, background}, isActive, onPress}: Props) {
  const styles = useStyleSheet(styleSheet)
  // When the text is hidden, the accessibility label still carries it, so a screen reader can name
  // the round button.
  const hasText = useScreenBreakpoint() === 'm' && !isActive
  return (
    <View style={[styles.frame, isActive && styles.activeFrame]}>
      <NativeTouchable
        testID="comfort_subscription_button"
        accessibilityRole="button"
        accessibilityLabel={text ?? undefined}
        style={[
          styles.button,
          hasText ? styles.withText : styles.round,
          {backgroundColor: color ?? undefined},
        ]}
        onPress={onPress}
      >
        {background === 'STARS' && <Stars />}
        {!!icon && (
          <ZelkoComfortSubscriptionEntryPointIcon iconUrl={icon} showDiscount={background === 'SALE'} />
        )}
        {hasText && (
          <Typography font="BodyMSemiBold" color="g200" numberOfLines={1}>
            {text}
          </Typography>
        )}
      </NativeTouchable>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  frame: {flexShrink: 1, marginRight: spaces[4], borderRadius: radii.xl, overflow: 'hidden'},
  activeFrame: {padding: 2, borderWidth: 2, borderColor: colors.success500, backgroundColor: colors.g100},
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spaces[1],
    height: SIZE,
    borderRadius: radii.xl,
    overflow: 'hidden',
  },
  withText: {paddingHorizontal: spaces[4]},
  round: {width: SIZE},
}))
