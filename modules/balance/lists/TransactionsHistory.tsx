/*
 * Shows a card with the latest operations and a sheet with the whole history, filtered by group.
 * The card reads a small preview query of its own; the sheet reads the paged history and is
 * mounted only while open, so those pages are not asked for earlier. Presses from both places meet
 * in `open`, which reports the operation and its group, goes to the order's chat and closes the
 * sheet.
 */
import {BalanceAnalytics} from '@vandro/analytics/features/BalanceAnalytics'
import {useState} from 'react'
import {Image, View} from 'react-native'
import {EmptyState, TextAction, useStyleSheet} from '~/shared/ui/uikit'
import {R} from '~/shared/ui/uikit-rke'
import {BalanceCard, CardHeader} from '../BalanceCard'
import {TRANSACTIONS_HISTORY_TITLE_LOCATOR, TRANSACTIONS_HISTORY_WATCHALL_LOCATOR} from '../locators'
import {FiltersRow, ModalWithFilters} from './ModalWithFilters'
import {listStyles, openOrderChat, TransactionList, TransactionRow} from './TransactionList'
import {
  ALL_GROUPS,
  type BalanceTransaction,
  useTransactionsData,
  useTransactionsPreview,
} from './transactionData'
import {getFormattedTransactionCode} from './transactionTexts'

const TITLE = 'История операций'

/** The latest operations, and the way to all of them. */
export function TransactionsHistory({isCheckingPaymentStatus}: {isCheckingPaymentStatus: boolean}) {
  const {transactions} = useTransactionsPreview()
  const [isSheetOpen, setIsSheetOpen] = useState(false)
  // Empty also while the preview is loading or has failed, so in those cases the card is absent
  // too. The hooks have to stay above this return.
  if (transactions.length === 0) return null

  function showAll() {
    // The list would lack the top-up that is being checked.
    if (isCheckingPaymentStatus) return
    BalanceAnalytics.BalanceTransactionHistoryShowMore()
    setIsSheetOpen(true)
  }

  // `orderId` is set whenever this runs, because a row without an order gets no press handler.
  // Type and group are turned into analytics codes: `Отклик` in the group `ALL` is sent as
  // `response` and `all`. From the card the sheet is already closed, and setting false again
  // changes nothing.
  function open({orderId, type}: BalanceTransaction, group: string) {
    BalanceAnalytics.BalanceTransactionHistoryClick({
      transaction_type: getFormattedTransactionCode(type),
      current_page: getFormattedTransactionCode(group),
      order_id: Number(orderId),
    })
    openOrderChat(Number(orderId))
    setIsSheetOpen(false)
  }

  return (
    <BalanceCard>
      <CardHeader testID={TRANSACTIONS_HISTORY_TITLE_LOCATOR} title={TITLE} onPress={showAll} />
      <View testID="transactions_preview">
        {transactions.map((transaction, index) => (
          <TransactionRow
            // biome-ignore lint/suspicious/noArrayIndexKey: an operation has no id.
            key={index}
            type="transaction"
            transaction={transaction}
            onOpen={() => open(transaction, ALL_GROUPS)}
          />
        ))}
      </View>
      <TextAction testID={TRANSACTIONS_HISTORY_WATCHALL_LOCATOR} variant="link" onPress={showAll}>
        Смотреть все
      </TextAction>
      {isSheetOpen && <TransactionsHistoryModal onPressItem={open} onClose={() => setIsSheetOpen(false)} />}
    </BalanceCard>
  )
}

interface ModalProps {
  /**
   * `group` is the key of the filter that was current at the press.
   */
  onPressItem(transaction: BalanceTransaction, group: string): void
  onClose(): void
}

function TransactionsHistoryModal({onPressItem, onClose}: ModalProps) {
  const styles = useStyleSheet(listStyles)
  // Starts from all groups at each opening, because closing unmounts the sheet and this state with
  // it.
  const [group, setGroup] = useState(ALL_GROUPS)
  // What remains in `list` is named exactly as the props of `TransactionList` and is spread into
  // it below, so a field renamed in the hook has to be renamed there too.
  const {transactionsFilters, hasMore, refetchTransactions, ...list} = useTransactionsData(group)

  // It is meant that no other group can be chosen while a page loads.
  const filters = (
    <FiltersRow
      items={transactionsFilters.map(filter => ({key: filter.group, label: filter.title}))}
      currentItemKey={group}
      handleSelectFilter={key => !list.isLoading && setGroup(key)}
    />
  )
  const picture = (
    <Image source={R.images.emptyTransactions} resizeMode="contain" style={styles.emptyPicture} />
  )

  // The check of `hasMore` is what ends the paging: the query offers a further offset after every
  // page, so without it each arrival at the end would ask for rows past the last one. The order's
  // id is ignored in `onOpen`, since `open` takes it from the operation.
  return (
    <ModalWithFilters title={TITLE} filtersRow={filters} onClosed={onClose}>
      <TransactionList
        {...list}
        type="transaction"
        empty={<EmptyState title="У вас пока нет операций" image={picture} style={styles.empty} />}
        onOpen={(_orderId, transaction) => onPressItem(transaction, group)}
        onEndReached={() => hasMore && refetchTransactions()}
      />
    </ModalWithFilters>
  )
}
