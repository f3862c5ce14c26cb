/*
 * Shows the tariff with its gauge, messages and tips, and the orders that wait for payment in a
 * modal. One query feeds all of it. A message's button opens the modal, and an order chosen there
 * leads to its chat. The events of showing, opening the list and choosing an order carry the same
 * count, taken from the answer's list of orders.
 */
import type {KeProfileStatsOrderForPayment} from '@vandro/network/schema.generated'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {useAtomValue} from 'jotai'
import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {OrdersForPaymentModal} from '~/modules/balance'
import {LoadFailure} from '~/shared/errors'
import {Button, Typography} from '~/shared/ui/uikit'
import {Icon24Advice} from '~/shared/ui/uikit/icons'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {Tokens} from '~/shared/ui/uikit-rke/tokens/Tokens'
import {StatsBlock, StatsPage} from '../frames'
import {ProfileStatsAnalytics} from '../statisticsAnalytics'
import {InfoBlock} from './InfoBlock'
import {ProfileStatsMessage} from './ProfileStatsMessage'
import {BigTariffGauge} from './TariffGauge'
import {TextWithLinks} from './TextWithLinks'
import {useKeProfileStatsTmlQuery} from './tariff.generated'

/**
 * The modal's orders have the deadline in snake case. The field is taken out before the rest is
 * spread, so the old name does not travel along.
 */
const ordersForPaymentMapping = ({paymentDeadline, ...order}: KeProfileStatsOrderForPayment) => ({
  ...order,
  payment_deadline: paymentDeadline,
})

/**
 * Needs nothing but the length of the list, hence the unknown items. Three orders give
 * {prep_tml_orders_to_pay_count: 3}, and an empty list gives 0.
 */
const ordersToPayOf = ({ordersForPayment}: {ordersForPayment: unknown[]}) => ({
  prep_tml_orders_to_pay_count: ordersForPayment.length,
})

/** The specialist's standing on the commission tariff. Every text comes from the server. */
export function ProfileStatsTmlScreen() {
  const {data, isPending, isError, refetch} = useKeProfileStatsTmlQuery({prepId: useAtomValue(profileIdAtom)})
  const tariff = data?.keProfileStatsTml
  // Lives here and not in a message, because several messages may have the button while there is
  // one modal.
  const [areOrdersShown, setAreOrdersShown] = useState(false)

  // The count is worked out inside the effect, since the one below exists only after the early
  // returns, and a hook may not stand behind them. The effect runs again when the query gives
  // another tariff object.
  useEffect(() => {
    if (tariff) ProfileStatsAnalytics.ProfileStatsTmlShow(ordersToPayOf(tariff))
  }, [tariff])

  if (isPending) return <CustomActivityIndicator />
  // Reached without data. If an earlier answer is still held, a failed request leaves the page as
  // it is.
  if (!tariff) return isError && <LoadFailure reload={() => void refetch()} />
  // From here on the tariff is known to exist, so both handlers can use the count without a check
  // of their own.
  const ordersToPay = ordersToPayOf(tariff)

  function showOrders() {
    ProfileStatsAnalytics.ProfileStatsOrdersToPayClick(ordersToPay)
    setAreOrdersShown(true)
  }

  // The id may come as a number or as text, while the event and the chat take a number: '4521' and
  // 4521 both become 4521.
  function openOrder(id: string | number) {
    const orderId = Number.parseInt(String(id), 10)
    ProfileStatsAnalytics.ProfileStatsOrdersToPayOrderClick({...ordersToPay, order_id: orderId})
    rkeNavigation.goTo(NAVIGATION.OrdersChat, {orderId, fromOrder: true})
  }

  // The modal is a sibling of the scrolled page, not a part of its content. It stays mounted while
  // the page is shown, and the flag alone opens and closes it.
  return (
    <>
      <StatsPage testID="profile_stats_tml_screen_scrollview">
        <StatsBlock>
          <Typography font="HeadingS" style={styles.title}>
            {tariff.title}
          </Typography>
          <BigTariffGauge diagram={tariff.diagram} />
          <TextWithLinks fragments={tariff.description} />
          {tariff.messages.length > 0 && (
            <View style={styles.section}>
              {tariff.messages.map((message, place) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: a message has no id.
                <ProfileStatsMessage key={place} message={message} onShowOrdersPress={showOrders} />
              ))}
            </View>
          )}
          {!!tariff.allLevelsButtonText && (
            <View style={styles.section}>
              <Button
                testID="tml_level_button"
                variant="secondary"
                onPress={() => rkeNavigation.goTo(NAVIGATION.ProfileStatsTmlLevels)}
              >
                {tariff.allLevelsButtonText}
              </Button>
            </View>
          )}
        </StatsBlock>
        <StatsBlock>
          <Typography font="HeadingS" style={styles.tipsTitle}>
            {tariff.tipsTitle}
          </Typography>
          {tariff.tips.map(({title, description}, place) => (
            <InfoBlock
              // biome-ignore lint/suspicious/noArrayIndexKey: a tip has no id.
              key={place}
              title={title ?? ''}
              description={description}
              iconComponent={<Icon24Advice color={Tokens.color.g500} />}
              backgroundColor="transparent"
              withoutBorders
            />
          ))}
        </StatsBlock>
      </StatsPage>
      <OrdersForPaymentModal
        isVisible={areOrdersShown}
        orders={tariff.ordersForPayment.map(ordersForPaymentMapping)}
        onPressOrder={openOrder}
        onClose={() => setAreOrdersShown(false)}
      />
    </>
  )
}

const styles = StyleSheet.create({
  title: {marginBottom: 24},
  section: {marginTop: 16},
  tipsTitle: {marginBottom: 12},
})
