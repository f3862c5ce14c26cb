/*
 * Draws the body of one order's screen: a skeleton while loading, then the scrolling blocks with
 * the answer bars outside the scroll. The order comes from the store by its id, while the similar
 * orders and the button configs come in as props. Layout and scroll events feed
 * useIsFirstScrollViewElementVisible, and useTitleReports passes the title's resulting state up to
 * the screen. A silent reload of the order also refetches whether a bid was chosen in the chat,
 * which the tariff bar needs.
 */
import type {EventParams} from '@vandro/analytics/events/AnalyticsEvent'
import {useDeferredTrue} from '@vandro/hooks'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {type OfferModalParams, useRkeNavigation} from '@vandro/rke-navigation'
import {useAtomValue} from 'jotai'
import {useCallback, useEffect, useEffectEvent, useMemo, useRef, useState} from 'react'
import {ScrollView, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {createOrderDetailSelector, useChatChosenTmlBidAvailableQuery} from '~/entities/order'
import {OfferModal} from '~/modules/order-offers'
import {ViewportTracker} from '~/platform/viewportTracker'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {type AcceptConfig, ActionsBar, type DeclineConfig} from '../actions/ActionsBar'
import {ORDER_CARD_VIEW_LOCATOR} from '../locators'
import type {CrossSellState} from '../screen/useOrderVisit'
import {TariffBar} from '../tariffs/TariffBar'
import {useIsFirstScrollViewElementVisible} from './layoutHooks'
import {OrderBlocks} from './OrderBlocks'
import {OrderCardAnalyticsContext} from './OrderCardAnalyticsContext'
import {OrderCardSkeleton} from './OrderCardSkeleton'
import {useReloadWithOrder} from './useReloadWithOrder'

/**
 * Throttles the scroll events from which the title's two flags are derived. A larger value lets
 * the flags lag further behind the scroll.
 */
const SCROLL_EVENT_MS = 10

/** Nobody waits longer for other orders once his own has come. Later ones don't come at all. */
const SIMILAR_LIMIT_MS = 1000

/**
 * One shared array, because a literal [] would be a new prop in each render and defeat the memo
 * around OrderBlocks.
 */
const NO_ORDERS: CrossSellState['crossSellData']['orders'] = []

/**
 * Called from effects, on mount as well as on later changes. The first report is onHeaderAppeared,
 * since a title that hasn't been measured counts as visible.
 */
export interface TitleListeners {
  onHeaderAppeared(): void
  onHeaderDisappeared(): void
  setIsElementTouchedByNavBar(isTouched: boolean): void
}

interface Props extends CrossSellState, TitleListeners {
  orderId: string
  /**
   * ActionsBar needs both hasActionBar and acceptConfig. TariffBar needs acceptConfig too but
   * doesn't look at hasActionBar.
   */
  actionConfigs: {hasActionBar: boolean; acceptConfig?: AcceptConfig; declineConfig?: DeclineConfig}
  /** Allows the tariff bar. */
  isActionsSticky: boolean
  /** Of what the screen lays over the card's bottom. */
  actionsHeight: number
  isOrderWithBid: boolean
  analyticsExtraData?: EventParams
  onChatButtonPress(): void
  offerModalParams?: OfferModalParams
  /**
   * While this is true OrderBlocks gets a callback that clears the route's parameter, otherwise it
   * gets undefined.
   */
  openStandardPriceTable?: boolean
  style?: StyleProp<ViewStyle>
}

/** The scrolling body of an order's screen, with the bar that answers the order. */
export function OrderCard({orderId, actionConfigs, analyticsExtraData, offerModalParams, ...props}: Props) {
  const navigation = useRkeNavigation()
  const entry = useAppSelector(createOrderDetailSelector(orderId))
  const prepId = useAtomValue(profileIdAtom)
  const chosenBid = useChatChosenTmlBidAvailableQuery({prepId, orderId})
  useReloadWithOrder(orderId, chosenBid)
  // Keeps the context value the same object until the extra data changes. Otherwise each change of
  // the title's flags would render the context's readers again.
  const analytics = useMemo(() => ({extraData: analyticsExtraData}), [analyticsExtraData])

  // An answer that is another order isn't drawn on this card.
  const order = entry?.order?.id === orderId ? entry.order : undefined
  // Beside an answered order the similar ones stand above it, and would push it down when they come.
  const awaitsSimilar = !entry?.orderIsLoading && props.isCrossSellLoading && props.isOrderWithBid
  const areSimilarLate = useDeferredTrue(awaitsSimilar, {ms: SIMILAR_LIMIT_MS})
  // Remembers that the limit has passed. awaitsSimilar turns false when the orders do arrive, and
  // without this memory they would be put above an order that is already being read. Nothing sets
  // it back while the card stays mounted.
  const [leavesSimilarOut, leaveSimilarOut] = useState(false)
  // Setting state during render makes React render again at once, before it draws the children, so
  // the skeleton isn't kept for another pass. The second condition keeps this from repeating
  // endlessly.
  if (areSimilarLate && !leavesSimilarOut) leaveSimilarOut(true)
  // With an order and a bid, the skeleton stays until the similar orders come or the limit passes.
  // With an order but no bid, awaitsSimilar is false and the card shows at once, as later arrivals
  // go below it. With no order, only the loading of the similar orders counts, without the limit.
  const isLoading =
    Boolean(entry?.orderIsLoading) || (order ? awaitsSimilar && !leavesSimilarOut : props.isCrossSellLoading)
  const tariffsBlock = order?.full_view?.tariffs_block
  const {hasActionBar, acceptConfig, declineConfig} = actionConfigs

  // The view around all the blocks, against which the title is measured. It is marked as not
  // collapsable below, since a view flattened out of the native tree can't be measured against.
  const content = useRef<View>(null)
  const title = useIsFirstScrollViewElementVisible(content)
  useTitleReports(title, isLoading, props)

  // OrderBlocks has this among its effect's dependencies, so a new function in each render would
  // run that effect again each time.
  const endPriceTableRequest = useCallback(
    () => navigation.setParams({openStandardPriceTableOnMount: undefined}),
    [navigation],
  )

  // All hooks stand above this return, because React needs the same hooks in the same order
  // whether or not the card is loading.
  if (isLoading) return <OrderCardSkeleton />
  // The bars are siblings of the scroll view and so don't move with the blocks. OfferModal is
  // mounted only while it has parameters, which is why it is always visible, and closing it clears
  // the route's parameter instead of a local flag.
  return (
    <OrderCardAnalyticsContext value={analytics}>
      <View style={[styles.fill, props.style]}>
        <ViewportTracker style={styles.fill}>
          <ScrollView
            testID={ORDER_CARD_VIEW_LOCATOR}
            scrollEventThrottle={SCROLL_EVENT_MS}
            onScroll={title.onScroll}
          >
            <View ref={content} collapsable={false} onLayout={title.onContentLayoutChange}>
              <OrderBlocks
                orderId={orderId}
                order={order}
                prepId={prepId}
                crossSellOrders={leavesSimilarOut ? NO_ORDERS : props.crossSellData.orders}
                isOrderWithBid={props.isOrderWithBid}
                onTitleLayout={title.onElementLayoutChange}
                endPriceTableRequest={props.openStandardPriceTable ? endPriceTableRequest : undefined}
              />
              <BottomFrame least={props.actionsHeight} />
            </View>
          </ScrollView>
        </ViewportTracker>
        {hasActionBar && acceptConfig && (
          <ActionsBar
            acceptConfig={{...acceptConfig, testID: 'open_tariff_button'}}
            declineConfig={declineConfig}
          />
        )}
        {tariffsBlock && acceptConfig && props.isActionsSticky && (
          <TariffBar
            order={order}
            block={tariffsBlock}
            acceptConfig={acceptConfig}
            isAnsweredInChat={chosenBid.data?.chatChosenTmlBidAvailable === true}
            isTitleVisible={title.isElementVisible}
            onChatButtonPress={props.onChatButtonPress}
          />
        )}
        {offerModalParams && (
          <OfferModal
            {...offerModalParams}
            visible
            onClose={() => navigation.setParams({offerModalParams: undefined})}
          />
        )}
      </View>
    </OrderCardAnalyticsContext>
  )
}

/**
 * Reports from effects and not during render, because the listeners may set state in the screen
 * above.
 */
function useTitleReports(
  {
    isElementVisible,
    isElementTouchedByNavBar,
    resetState,
  }: ReturnType<typeof useIsFirstScrollViewElementVisible>,
  isLoading: boolean,
  {onHeaderAppeared, onHeaderDisappeared, setIsElementTouchedByNavBar}: TitleListeners,
) {
  // After the skeleton the card is drawn from its top.
  useEffect(() => {
    // Drops the title's view as well, which goes away with the blocks. The next layout of the
    // header supplies a new one.
    if (isLoading) resetState()
  }, [isLoading, resetState])

  // An effect event calls the latest listeners without being a dependency, so a screen that passes
  // new functions in each render isn't told the same state again.
  const reportTitle = useEffectEvent((isVisible: boolean) =>
    isVisible ? onHeaderAppeared() : onHeaderDisappeared(),
  )
  // Runs on mount and then only when the visibility flips, not with each scroll event.
  useEffect(() => reportTitle(isElementVisible), [isElementVisible])
  // The setter is a dependency here, so passing another one repeats the current value to it.
  useEffect(
    () => setIsElementTouchedByNavBar(isElementTouchedByNavBar),
    [setIsElementTouchedByNavBar, isElementTouchedByNavBar],
  )
}

const styles = StyleSheet.create({fill: {flex: 1}})
