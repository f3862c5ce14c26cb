/*
 * Adds a row to the balance screen that shows the subscription's state and leads to its screen.
 * Whether there is anything to show is decided once from the params, and that answer serves both
 * the reports and the rendering.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useMount} from '@vandro/hooks'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {BalanceEntryRow, type BalanceScreenData} from '~/entities/payment'
import {Typography} from '~/shared/ui/uikit'
import {knownColor} from '../serverLooks'
import {ZelkoComfortSubscriptionEntryPointIcon} from './ZelkoComfortSubscriptionEntryPointIcon'

interface Props {
  entryPointParams?: BalanceScreenData['comfortSubscription']
}

export function ZelkoComfortSubscriptionEntryPointBalance({entryPointParams}: Props) {
  // An empty object counts as inactive, just like null or undefined. One key is enough to be
  // active, even if its value is null.
  const isActive = !!entryPointParams && Object.keys(entryPointParams).length > 0
  const widget = {
    widget_name: 'ZelkoComfortSubscriptionEntryPoint',
    widget_state: isActive ? 'active' : 'inactive',
    screen_name: 'balance',
  }
  // Stands before the early return on purpose: an inactive entry point is reported as well, though
  // nothing is drawn. The state reported is the one at mounting; params that arrive later cause no
  // second report.
  useMount(() => CommonAnalytics.Shown(widget))
  if (!isActive) return null

  function open() {
    CommonAnalytics.Interacted({...widget, interaction_type: 'click'})
    rkeNavigation.goTo(NAVIGATION.ZelkoComfortSubscription, {fromPage: 'balance'})
  }

  const {icon, title, discountLabel, description, statusText, statusColor} = entryPointParams
  return (
    <BalanceEntryRow
      testID="comfort_entry_point"
      icon={<ZelkoComfortSubscriptionEntryPointIcon iconUrl={icon} showDiscount={!!discountLabel} />}
      title={
        <>
          {title}
          {!!discountLabel && (
            <Typography font="HeadingS" color="success500">{` ${discountLabel}`}</Typography>
          )}
        </>
      }
      onPress={open}
    >
      <Typography font="BodyMCompact">{description}</Typography>
      {!!statusText && (
        <Typography font="HeadingXXS" color={knownColor(statusColor)}>
          {statusText}
        </Typography>
      )}
    </BalanceEntryRow>
  )
}
