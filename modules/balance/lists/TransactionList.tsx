/*
 * Draws balance operations, either as a single row or as a list that asks for more when its end
 * comes near. The list loads nothing itself: the caller hands in the rows, the state of loading
 * and the callbacks, and `type` and `onOpen` pass through to each row. The history and the
 * refusals both use it, along with the styles and the way to an order's chat that are exported
 * here.
 */
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {useAtomValue} from 'jotai'
import type {ReactElement} from 'react'
import {View} from 'react-native'
import {profileCurrencyAtom} from '~/entities/ke-profile-entity'
import {LoadFailure} from '~/shared/errors'
import {
  createStyleSheet,
  LoadingDots,
  MicroBottomSheetFlashList,
  SkeletonWithAnimation,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {PaymentItemPreset} from '~/shared/ui/uikit-rke/presets'
import type {BalanceTransaction} from './transactionData'
import {getTitle} from './transactionTexts'

const SKELETON_ROWS = [1, 2, 3, 4, 5]

export const openOrderChat = (orderId: number) =>
  rkeNavigation.goTo(NAVIGATION.Chat, {orderId, fromOrder: true})

interface RowProps {
  type: 'transaction' | 'refusal'
  transaction: BalanceTransaction
  /** Only an operation with an order can be pressed. */
  onOpen(orderId: string, transaction: BalanceTransaction): void
}

/**
 * A missing amount counts as 0 and a missing date as an empty text. The currency's hook is called
 * among the props, which is fine while it runs at every render; it must not move behind a
 * condition.
 */
export function TransactionRow({type, transaction, onOpen}: RowProps) {
  const {orderId, amount} = transaction
  return (
    <PaymentItemPreset
      type={type}
      title={getTitle(transaction.type, transaction.subject)}
      description={transaction.date ?? ''}
      money={amount?.money ?? 0}
      bonus={amount?.bonus ?? 0}
      currency={useAtomValue(profileCurrencyAtom)}
      needArithmeticSign
      onPress={orderId ? () => onOpen(orderId, transaction) : undefined}
    />
  )
}

interface Props extends Omit<RowProps, 'transaction'> {
  transactions: BalanceTransaction[]
  isLoading: boolean
  isLoadingMoreData: boolean
  /** The last load. */
  hasFailed: boolean
  empty: ReactElement
  reload(): void
  /**
   * Can be called when nothing is left to load, so the caller has to check that.
   */
  onEndReached(): void
}

/** The operations in a sheet, page by page. */
export function TransactionList({
  transactions,
  isLoading,
  isLoadingMoreData,
  hasFailed,
  empty,
  reload,
  onEndReached,
  ...row
}: Props) {
  const styles = useStyleSheet(listStyles)
  // Skeleton, failure and empty state replace the list only when it has no rows. If 20 rows are
  // shown and the next page fails, the 20 stay. Loading is checked before failure, so a reload
  // shows the skeleton at once.
  if (transactions.length === 0) {
    if (isLoading) return <Skeleton />
    return hasFailed ? <LoadFailure reload={reload} /> : empty
  }
  // An order can have several operations, or an operation no order, so the index completes the
  // key: order 7 at places 0 and 1 gives `7-0` and `7-1`. The threshold asks for more when a fifth
  // of the visible height is left. The footer keeps its height without the dots, so their
  // appearance moves nothing.
  return (
    <MicroBottomSheetFlashList
      data={transactions}
      keyExtractor={({orderId}, index) => `${orderId}-${index}`}
      renderItem={({item}) => <TransactionRow {...row} transaction={item} />}
      contentContainerStyle={styles.list}
      ListFooterComponent={
        <View style={styles.footer}>{isLoadingMoreData && <LoadingDots color="g500" offColor="g300" />}</View>
      }
      onEndReachedThreshold={0.2}
      onEndReached={onEndReached}
    />
  )
}

function Skeleton() {
  const styles = useStyleSheet(listStyles)
  return SKELETON_ROWS.map(row => (
    <View key={row} style={styles.skeletonRow}>
      <SkeletonWithAnimation style={styles.bar} />
      <SkeletonWithAnimation style={[styles.bar, styles.half]} />
    </View>
  ))
}

export const listStyles = createStyleSheet(({theme: {grids, spaces}}) => ({
  list: {paddingHorizontal: grids.containerHorizontalContent},
  footer: {height: 32, alignItems: 'center', justifyContent: 'center'},
  skeletonRow: {gap: spaces[1], marginBottom: spaces[3], paddingHorizontal: grids.containerHorizontalContent},
  bar: {height: 22},
  half: {width: '50%'},
  empty: {marginTop: '40%'},
  emptyPicture: {width: 120, height: 120},
}))
