/*
 * Gives the balance screen a row that opens the profile subscriptions and reports the visit with
 * its source. The texts come from the profile atom, and without `zubs` there no row is drawn.
 */
import {ProfileSubscriptionsAnalytics} from '@vandro/analytics/features/ProfileSubscriptionsAnalytics'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {useAtomValue} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {BalanceEntryRow} from '~/entities/payment'
import {TOKENS, Typography} from '~/shared/ui/uikit'
import {Icon24AbonementSolid} from '~/shared/ui/uikit/icons'

function open() {
  rkeNavigation.goTo(NAVIGATION.ProfileSubscriptions, {})
  ProfileSubscriptionsAnalytics.subscriptionsOpened('balance')
}

/** The way from the balance screen to the packages of bids. */
export function Zubs() {
  const zubs = useAtomValue(profileAtom)?.zubs
  if (!zubs) return null
  // An empty description gives way to the subtitle. With both empty, the row keeps its title
  // alone.
  const text = zubs.description || zubs.subtitle
  return (
    <BalanceEntryRow
      testID="zubs_entry_point"
      icon={<Icon24AbonementSolid color={TOKENS.colors.purple500} />}
      title={zubs.title}
      onPress={open}
    >
      {!!text && <Typography font="BodyMCompact">{text}</Typography>}
    </BalanceEntryRow>
  )
}
