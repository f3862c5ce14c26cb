/*
 * Draws a row on the balance screen that leads to the premium screen, with texts taken from the
 * balance page's data. The first time the row enters the viewport is reported to analytics, and so
 * is each press, which then opens the screen.
 */
import {PremiumSubscriptionAnalytics} from '@vandro/analytics/features/PremiumSubscriptionAnalytics'
import {PremiumSubsSource} from '@vandro/analytics/features/PremiumSubsSource'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {StyleSheet, View} from 'react-native'
import {BalanceEntryRow, useBalancePage} from '~/entities/payment'
import {ViewportEntry} from '~/platform/viewportTracker'
import {TOKENS, Typography} from '~/shared/ui/uikit'
import {Icon16PercentSolid, Icon24DiamondSolid} from '~/shared/ui/uikit/icons'

/**
 * One object serves both analytics events and the route's params, so the premium screen learns the
 * same origin that was reported.
 */
const SOURCE = {from_page: PremiumSubsSource.BALANCE}

function open() {
  PremiumSubscriptionAnalytics.premiumEntryPointClick(SOURCE)
  rkeNavigation.goTo(NAVIGATION.PremiumSubscriptions, SOURCE)
}

/** The balance screen's way to premium access to orders. */
export function SubscriptionEntryPointBalance() {
  const entryPoint = useBalancePage().data?.premiumSubEntryPoint
  // Draws nothing, and so reports no show, while the data is absent or holds no entry point.
  if (!entryPoint) return null
  const {title, discountPercent, description, expiresInfo} = entryPoint

  const icon = (
    <View style={styles.icon}>
      <Icon24DiamondSolid />
      {!!discountPercent && (
        <View style={styles.badge}>
          <Icon16PercentSolid color={TOKENS.colors.success} />
        </View>
      )}
    </View>
  )
  // An empty or zero discount leaves out both this text and the badge on the icon.
  const heading = (
    <>
      {title}
      {!!discountPercent && <Typography font="inherit" color="success">{` ${discountPercent}`}</Typography>}
    </>
  )

  return (
    <ViewportEntry onEnter={isFirst => isFirst && PremiumSubscriptionAnalytics.premiumEntryPointShow(SOURCE)}>
      <BalanceEntryRow testID="premium_entry_point" icon={icon} title={heading} onPress={open}>
        {!!description && <Typography font="BodyM">{description}</Typography>}
        {!!expiresInfo && (
          <Typography font="BodyM" color="success">
            {expiresInfo}
          </Typography>
        )}
      </BalanceEntryRow>
    </ViewportEntry>
  )
}

/**
 * The icon's box shrinks to its content, so the badge hangs 6 points beyond the icon's own corner.
 */
const styles = StyleSheet.create({
  icon: {alignSelf: 'flex-start'},
  badge: {
    position: 'absolute',
    right: -6,
    bottom: -6,
    borderRadius: 8,
    backgroundColor: TOKENS.colors.backgroundPrimary,
  },
})
