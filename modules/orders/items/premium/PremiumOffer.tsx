import {PremiumSubscriptionAnalytics} from '@vandro/analytics/features/PremiumSubscriptionAnalytics'
import type {PremiumSubsSource} from '@vandro/analytics/features/PremiumSubsSource'
import type {ViewProps} from 'react-native'
import {ViewportEntry} from '~/platform/viewportTracker'

interface Props extends ViewProps {
  fromPage: PremiumSubsSource
}

/** Stands around an offer of premium access, and reports when that first comes into sight. */
export function PremiumOffer({fromPage, ...rest}: Props) {
  function onEnter(isFirst: boolean) {
    if (isFirst) PremiumSubscriptionAnalytics.premiumEntryPointShow({from_page: fromPage})
  }
  return <ViewportEntry {...rest} onEnter={onEnter} />
}
