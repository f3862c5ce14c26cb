/*
 * Shows the balance and the offers it comes from, all out of one query, with the sheets for an
 * offer and for the payout method mounted beside them. A failed query puts an empty state with a
 * retry button in place of the list. The outcome of linking a card comes in as a prop, is reported
 * once the profile id is known, and is then cleared through the caller. When the screen goes away,
 * the history is loaded again for the readers that remain.
 */
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {type OfferModalParams, openPortal} from '@vandro/rke-navigation'
import {tryOpenLink} from '@vandro/utils-rn'
import {useAtomValue} from 'jotai'
import {useEffect, useEffectEvent} from 'react'
import {FlatList, Image, View} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {PullToRefresh} from '~/platform/pullToRefresh'
import {Button, createStyleSheet, EmptyState, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {useEndAboveBar} from '~/shared/ui/uikit/layout'
import {SadManImage} from '~/shared/ui/uikit/pictures/bitmaps'
import {OfferModal} from '../offer/OfferModal'
import {WITHDRAWAL_METHOD_MODAL_ROUTE} from '../payout/payoutSheets'
import {WithdrawalMethodModal} from '../payout/WithdrawalMethodModal'
import {WithdrawalSbpSelectModal} from '../payout/WithdrawalSbpSelectModal'
import {BalanceWidget} from './BalanceWidget'
import {offersOf, reportCardLinking, reportMethodClick, reportScreenOpen} from './escrowReports'
import {OfferItemComponent} from './OfferItemComponent'
import {reloadOffersHistory, useOffersHistory} from './useOffersHistory'

interface Props {
  setTitle(title: string): void
  /**
   * While this is set, the sheet of that offer is shown; undefined takes it away.
   */
  offerModalParams?: OfferModalParams
  onCloseOfferModal(): void
  /** How the linking of a card has ended. */
  cardStatus?: string
  /**
   * Has to empty cardStatus, or the same outcome would be reported again at the next mount.
   */
  onClearCardStatus(): void
}

/** The money that is held for the specialist, where it will be paid to, and the offers that it comes from. */
export function OffersHistoryScreen({
  setTitle,
  offerModalParams,
  onCloseOfferModal,
  cardStatus,
  onClearCardStatus,
}: Props) {
  const styles = useStyleSheet(styleSheet)
  const list = useEndAboveBar(styles.list)
  const prepId = useAtomValue(profileIdAtom)
  const {data, isLoading, isFetching, isError, refetch} = useOffersHistory()
  const history = data?.balanceHistory

  const title = history?.label ?? ''
  // The title is an empty string until the history has come. Since setTitle is a dependency, the
  // caller should pass a stable function.
  useEffect(() => setTitle(title), [setTitle, title])

  // An effect event reads the data of the latest render, so the effect below can depend on the
  // history alone.
  const reportOpen = useEffectEvent(() => reportScreenOpen(data))
  // biome-ignore lint/correctness/useExhaustiveDependencies: the reports want the event at each change of the history.
  useEffect(() => reportOpen(), [history])

  const clearCardStatus = useEffectEvent(onClearCardStatus)
  // A status that arrives before the profile id waits here until the id is there. It is cleared
  // only after the report has finished; the effect then runs once more and stops at the condition.
  useEffect(() => {
    if (cardStatus && prepId) void reportCardLinking(cardStatus, prepId).then(() => clearCardStatus())
  }, [cardStatus, prepId])

  useEffect(() => {
    // Taken when the effect starts and asked in its cleanup, which runs on unmounting and also
    // when the profile id changes.
    const account = watchAccount()
    return () => {
      // After a log-out the readers that are still mounted would ask without a session.
      if (prepId && account.isCurrent()) void reloadOffersHistory(prepId)
    }
  }, [prepId])

  function choosePayoutMethod() {
    reportMethodClick(data)
    openPortal(WITHDRAWAL_METHOD_MODAL_ROUTE)
  }

  // Without a history there is nothing to head, so the list is drawn with no header.
  const header = history && (
    <View style={styles.header}>
      <BalanceWidget history={history} onWithdrawPress={choosePayoutMethod} />
      <Typography font="HeadingS">{history.offersHistory?.label}</Typography>
    </View>
  )

  // The error is tested first, so it takes the place of the list even if an earlier answer is
  // still held. In the list an offer whose deeplink is missing or empty is keyed by its position
  // instead.
  return (
    <View style={styles.screen}>
      {isError ? (
        <EmptyState
          withBackground={false}
          style={styles.screen}
          image={<Image source={SadManImage} style={styles.failurePicture} />}
          title="У нас что-то сломалось"
          subtitle="Попробуйте обновить страницу"
          buttons={
            <Button size="s" variant="primaryDark" loading={isFetching} onPress={() => void refetch()}>
              Обновить
            </Button>
          }
        />
      ) : (
        <FlatList
          testID="offers_history"
          data={offersOf(data)}
          keyExtractor={(offer, index) => offer.deeplink || String(index)}
          renderItem={({item}) => <OfferItemComponent item={item} onPress={tryOpenLink} />}
          ListHeaderComponent={header}
          contentContainerStyle={list}
          // The spinner is for the first load: a pull reloads unseen.
          refreshControl={<PullToRefresh refreshing={isLoading} onRefresh={() => void refetch()} />}
        />
      )}
      {/* These outlive a failed reload, which may come while one of them is open. */}
      {!!offerModalParams && <OfferModal visible {...offerModalParams} onClose={onCloseOfferModal} />}
      <WithdrawalMethodModal />
      <WithdrawalSbpSelectModal />
    </View>
  )
}

/**
 * The gap of the list also parts the header from the first card, and the header's own margin adds
 * to it, which makes spaces[2] twice.
 */
const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  screen: {flex: 1, backgroundColor: colors.g200},
  list: {gap: spaces[2], padding: spaces[4]},
  header: {gap: spaces[8], marginBottom: spaces[2]},
  failurePicture: {width: 128, height: 128},
}))
