/*
 * Shows the balance page's row that leads to auto-selection, built from the entry point in that
 * page's data; without one there is no row. Its first appearance on the screen and each press go
 * to analytics under the same widget names.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {BalanceEntryRow, useBalancePage} from '~/entities/payment'
import {ViewportEntry} from '~/platform/viewportTracker'
import {TOKENS, Typography} from '~/shared/ui/uikit'
import {Icon24HeartSolid} from '~/shared/ui/uikit/icons'
import {AutoSelectionCircleDiagram} from './AutoSelectionCircleDiagram'
import {dayAndMonth} from './figures'

const WIDGET = {screen_name: 'Balance', widget_name: 'AutoSelectionEntryPoint'}

export function AutoSelectionEntryPointBalance() {
  const entryPoint = useBalancePage().data?.autoSelectionEntryPoint
  if (!entryPoint) return null
  const {title, description, expiresInfo, expiredAtText, expiredAtTs, ordersReceived, ordersTotal} =
    entryPoint

  // Later entries, such as scrolling back, aren't reported. The order of the checks matters:
  // expiresInfo gives 'Активны' even if expiredAtText is there too; without it, expiredAtText
  // gives 'Закончились', and with neither the state is 'Промо'.
  function reportEntry(isFirst: boolean) {
    if (!isFirst) return
    const withoutSubscription = expiredAtText ? 'Закончились' : 'Промо'
    CommonAnalytics.Shown({...WIDGET, widget_state: expiresInfo ? 'Активны' : withoutSubscription})
  }

  function open() {
    // A copy, because the event writes into what it is given.
    CommonAnalytics.Interacted({...WIDGET})
    rkeNavigation.goTo(NAVIGATION.AutoSelection)
  }

  // A total of 0 or none gives the heart, as there is nothing to measure against; 3 received of 10
  // gives the ring with a 3 in it.
  const icon = ordersTotal ? (
    <AutoSelectionCircleDiagram
      value={ordersReceived}
      total={ordersTotal}
      size={24}
      fontSize={14}
      borderWidth={2}
    />
  ) : (
    <Icon24HeartSolid color={TOKENS.colors.error500} />
  )
  // The double negations matter: an empty string left by && would be a text outside a Text
  // element, which React Native rejects. The date is joined directly to expiredAtText, so any
  // space between them has to come with that text.
  return (
    <ViewportEntry onEnter={reportEntry}>
      <BalanceEntryRow testID="auto_selection_entry_point" icon={icon} title={title} onPress={open}>
        {!!expiresInfo && (
          <Typography font="HeadingXXS" color="success500">
            {expiresInfo}
          </Typography>
        )}
        {!!description && <Typography font="BodyMCompact">{description}</Typography>}
        {!!expiredAtText && (
          <Typography
            font="BodyMCompact"
            color="g450"
          >{`${expiredAtText}${expiredAtTs ? dayAndMonth(expiredAtTs) : ''}`}</Typography>
        )}
      </BalanceEntryRow>
    </ViewportEntry>
  )
}
