/*
 * Builds the bar at the bottom of an order's card from two configs, one for the main dark button
 * and an optional one for the secondary button. It also exports the pieces of a button's label, so
 * that a price or a discount can be set beside the title in the same row.
 */
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {BottomBar, Button, createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'

export interface DeclineConfig {
  title: string
  onPress(): void
  testID?: string
}

export interface AcceptConfig extends DeclineConfig {
  /** No bar shows it. */
  priceTitle?: string
  /** Stands beside the title. */
  additionalInfo?: ReactNode
  /** Lies over the button's top right corner. */
  badge?: ReactNode
  buttonStyle?: StyleProp<ViewStyle>
}

/**
 * The accept button is always drawn, while leaving out `declineConfig` drops the second button
 * altogether. The badge is a sibling of the accept button, not its child, and the `View` around
 * both is what it is positioned against.
 */
export function ActionsBar({
  acceptConfig,
  declineConfig,
}: {
  acceptConfig: AcceptConfig
  declineConfig?: DeclineConfig
}) {
  const styles = useStyleSheet(bottomBarStyles)
  const {title, additionalInfo, badge, buttonStyle, testID, onPress} = acceptConfig
  return (
    <BottomBar style={styles.bar}>
      <View>
        <Button variant="primaryDark" testID={testID} style={buttonStyle} onPress={onPress}>
          <MainLabel title={title}>{additionalInfo}</MainLabel>
        </Button>
        {!!badge && <View style={ownStyles.badge}>{badge}</View>}
      </View>
      {declineConfig && (
        <Button variant="secondary" testID={declineConfig.testID} onPress={declineConfig.onPress}>
          {declineConfig.title}
        </Button>
      )}
    </BottomBar>
  )
}

/** The label of a dark button, with a price or a discount after it. */
export function MainLabel({title, children}: {title: string; children?: ReactNode}) {
  // The title is held to one line and may shrink, so a long one is cut short and leaves room for
  // what follows it.
  return (
    <View style={ownStyles.label}>
      <Typography font="HeadingXS" color="g100" numberOfLines={1} style={ownStyles.title}>
        {title}
      </Typography>
      {children}
    </View>
  )
}

/** An old price struck through and the new one, inside a `MainLabel`. */
export function ReducedPrice({oldPrice, price}: {oldPrice: string; price?: string}) {
  // A fragment, not a `View`, so that both prices become direct children of the label's row and
  // get its gap of 6 between them.
  return (
    <>
      <Typography font="HeadingXS" color="g400" testID="new_cross_label" style={ownStyles.struck}>
        {oldPrice}
      </Typography>
      <Typography font="HeadingXS" color="success300" testID="new_label">
        {price}
      </Typography>
    </>
  )
}

/**
 * These depend on the theme and so go through `useStyleSheet`; the styles below are fixed and need
 * no hook.
 */
export const bottomBarStyles = createStyleSheet(({theme: {colors, spaces}}) => ({
  bar: {gap: spaces[3], backgroundColor: colors.backgroundPrimary},
}))

/**
 * The badge sticks out 8 above the button. With `pointerEvents` set to none, a tap on it reaches
 * the button underneath.
 */
const ownStyles = StyleSheet.create({
  badge: {position: 'absolute', top: -8, right: 8, pointerEvents: 'none'},
  label: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6},
  title: {flexShrink: 1},
  struck: {textDecorationLine: 'line-through', textDecorationColor: 'rgba(255, 255, 255, 0.6)'},
})
