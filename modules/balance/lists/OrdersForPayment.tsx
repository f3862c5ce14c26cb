/*
 * Shows the commissions on orders: a card with the first few unpaid ones, and a sheet with all of
 * them and a second tab for the refused ones. Unpaid orders come with the balance page and are
 * handed down to the sheet, while card and sheet each read the refusals from
 * `usePaymentRefuseData`. The card holds only whether the sheet is open, and the sheet holds only
 * the chosen tab. A press on any order ends in `openOrder`, which reports it and then opens the
 * order's chat.
 */
import {BalanceAnalytics} from '@vandro/analytics/features/BalanceAnalytics'
import {useAtomValue} from 'jotai'
import {useState} from 'react'
import {Image, View} from 'react-native'
import {profileCurrencyAtom} from '~/entities/ke-profile-entity'
import {type OrderForPayment, useBalancePage} from '~/entities/payment'
import {EmptyState, MicroBottomSheetScrollView, TextAction, useStyleSheet} from '~/shared/ui/uikit'
import {R} from '~/shared/ui/uikit-rke'
import {PaymentItemPreset} from '~/shared/ui/uikit-rke/presets'
import {BalanceCard, CardHeader} from '../BalanceCard'
import {FiltersRow, ModalWithFilters} from './ModalWithFilters'
import {listStyles, openOrderChat, TransactionList} from './TransactionList'
import {usePaymentRefuseData} from './transactionData'

const TITLE = 'Комиссия за заказы'
const ORDERS_ON_CARD = 3

/**
 * `as const` keeps the keys literal, and `Tab` is derived from them. A new tab here also needs its
 * own branch in `OpenSheet`, or its content stays blank.
 */
const TABS = [
  {key: 'invoice', label: 'К оплате'},
  {key: 'refusal', label: 'Вы отказались'},
] as const

type Tab = (typeof TABS)[number]['key']
type OrderId = OrderForPayment['id']
/**
 * `tab` is given only for presses inside the sheet; the card has no tabs and leaves it out.
 */
type PressOrder = (orderId: OrderId, transactionType: 'commission' | 'refusal', tab?: Tab) => void

const openOrder: PressOrder = (orderId, transaction_type, current_page) => {
  BalanceAnalytics.BalanceInvoiceListOrderClick({order_id: Number(orderId), transaction_type, current_page})
  openOrderChat(Number(orderId))
}

/** The orders whose commission is still to be paid, and the way to those that were refused. */
export function OrdersForPayment() {
  const page = useBalancePage()
  const refusals = usePaymentRefuseData()
  const [isSheetOpen, setIsSheetOpen] = useState(false)
  const orders = page.data?.ordersForPayment?.orders ?? []
  // The card waits for both first loads, so it does not appear with half of its data. Then one
  // order or one refusal is enough: with 0 orders and 2 refusals only the header is drawn, and it
  // still opens the sheet. The hooks have to stay above this return.
  if (page.isLoading || refusals.isLoading || orders.length + refusals.paymentRefusals.length === 0)
    return null

  function showAll() {
    BalanceAnalytics.BalanceInvoiceListShowMore()
    setIsSheetOpen(true)
  }

  return (
    <BalanceCard>
      <CardHeader testID="orders_for_payment" title={TITLE} onPress={() => setIsSheetOpen(true)} />
      {orders.length > 0 && (
        <>
          <Commissions orders={orders.slice(0, ORDERS_ON_CARD)} onPress={id => openOrder(id, 'commission')} />
          <TextAction variant="link" onPress={showAll}>
            Смотреть все
          </TextAction>
        </>
      )}
      <OrdersForPaymentModal
        isVisible={isSheetOpen}
        orders={orders}
        onPressOrder={openOrder}
        onClose={() => setIsSheetOpen(false)}
      />
    </BalanceCard>
  )
}

interface ModalProps {
  isVisible: boolean
  orders: OrderForPayment[]
  onPressOrder: PressOrder
  onClose(): void
}

/**
 * `OpenSheet` is mounted only while visible, so its chosen tab is forgotten at closing and each
 * opening starts from the default.
 */
export function OrdersForPaymentModal({isVisible, ...props}: ModalProps) {
  return isVisible ? <OpenSheet {...props} /> : null
}

function OpenSheet({orders, onPressOrder, onClose}: Omit<ModalProps, 'isVisible'>) {
  const styles = useStyleSheet(listStyles)
  const refusals = usePaymentRefuseData()
  // Undefined until the user picks a tab, which keeps the default below open to change as data
  // arrives.
  const [chosenTab, setTab] = useState<Tab>()
  // With 0 orders and 2 refusals the sheet starts on the refusals; with 3 orders, or with nothing
  // at all, on the unpaid ones. Once a tab is picked, it stays whatever the lists do.
  const tab =
    chosenTab ?? (orders.length === 0 && refusals.paymentRefusals.length > 0 ? 'refusal' : 'invoice')

  // Adds the current tab for analytics, and closes the sheet so that it does not stay over the
  // chat.
  function open(orderId: OrderId, transactionType: 'commission' | 'refusal') {
    onPressOrder(orderId, transactionType, tab)
    onClose()
  }

  const picture = <Image source={R.images.icFind} resizeMode="contain" style={styles.emptyPicture} />
  const empty = <EmptyState title="Операций не найдено" image={picture} style={styles.empty} />

  // Unpaid orders are there in full, so a plain scroll view holds them; refusals come in pages and
  // need `TransactionList`. It gets `isFetching` as its loading flag, so an empty list that is
  // being asked again shows the skeleton and not the empty state. `hasMore` is checked before each
  // further page, because the paging itself knows no end.
  return (
    <ModalWithFilters
      title={TITLE}
      filtersRow={<FiltersRow<Tab> items={TABS} currentItemKey={tab} handleSelectFilter={setTab} />}
      onClosed={onClose}
    >
      {tab === 'invoice' && orders.length === 0 && empty}
      {tab === 'invoice' && orders.length > 0 && (
        <MicroBottomSheetScrollView contentContainerStyle={styles.list}>
          <Commissions orders={orders} onPress={id => open(id, 'commission')} />
        </MicroBottomSheetScrollView>
      )}
      {tab === 'refusal' && (
        <TransactionList
          type="refusal"
          transactions={refusals.paymentRefusals}
          isLoading={refusals.isFetching}
          isLoadingMoreData={refusals.isLoadingMoreData}
          hasFailed={refusals.hasFailed}
          empty={empty}
          reload={refusals.refetchPaymentRefusals}
          onOpen={id => open(id, 'refusal')}
          onEndReached={() => refusals.hasMore && refusals.fetchNextPagePaymentRefusals()}
        />
      )}
    </ModalWithFilters>
  )
}

/**
 * Shared by the card and the sheet, so a row looks the same in both. The currency is the
 * profile's, since it is not read from the order.
 */
function Commissions({orders, onPress}: {orders: OrderForPayment[]; onPress(id: OrderId): void}) {
  const currency = useAtomValue(profileCurrencyAtom)
  return (
    <View>
      {orders.map(({id, title, payment_deadline, sum}) => (
        <PaymentItemPreset
          key={id}
          type="commission"
          title={title}
          description={payment_deadline}
          money={sum}
          currency={currency}
          onPress={() => onPress(id)}
        />
      ))}
    </View>
  )
}
