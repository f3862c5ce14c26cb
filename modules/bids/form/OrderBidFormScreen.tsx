import {useMount, usePersistCallback} from '@vandro/hooks'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {NAVIGATION, type ParamsOf, useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {getDefaultStore} from 'jotai'
import {useEffect, useRef, useState} from 'react'
import {View} from 'react-native'
import {
  BidType,
  createOrderDetailSelector,
  createOrderIsBiddingSelector,
  createOrderSelector,
  getComments4ClientElement,
  getOrder,
  getStavkaElement,
  loadClientCardData,
  loadOrder,
  OrderGetterSourceScreen,
  onClaimOpened,
  orderIsHeld,
  useBidTextLimits,
} from '~/entities/order'
import {useOfferReload} from '~/entities/payment'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {ClientCard} from '../client/ClientCard'
import {getOrderBidTemplates} from '../templates/templateThunks'
import type {BidForm} from './BidForm'
import {priceOf} from './bidDraft'
import {reportFormLeft, reportFormOpen} from './bidFormAnalytics'
import {createBidFormState} from './createBidFormState'
import {Content} from './frame/Content'
import {Header} from './frame/Header'
import {SubmitArea} from './frame/SubmitArea'
import {NoForm} from './NoForm'
import {useUnfinishedBid} from './unfinishedForm'
import {useFormScroll} from './useFormScroll'
import {useSubmitBid} from './useSubmitBid'

/** The bid form as the order's card opens it. */
export function OrderBidFormScreen() {
  const {params} = useRkeRoute<'bidOrderScreen'>()
  const {maxBidTextLength} = useBidTextLimits(params.orderId)
  return <OrderBidForm {...params} maxBidTextLength={maxBidTextLength} />
}

/** The bid form as a chat opens it. */
export function BidOrderForChat() {
  const dispatch = useAppDispatch()
  const {orderId, bidType} = useRkeRoute<'bidOrderScreenForChat'>().params
  // No card lies below this form that would load the client, and one that is opened from its preview would take the
  // order away when it closes.
  useEffect(() => {
    dispatch(orderIsHeld(orderId, true))
    void dispatch(loadClientCardData(String(orderId), false))
    return () => void dispatch(orderIsHeld(orderId, false))
  }, [dispatch, orderId])
  return <OrderBidForm orderId={String(orderId ?? '')} bidType={bidType} isFromChat />
}

type Props = ParamsOf<'bidOrderScreen'> & {maxBidTextLength?: number; isFromChat?: boolean}

function OrderBidForm({
  orderId,
  cachedBidSlide,
  maxBidTextLength,
  analyticsExtraData,
  isFromChat = false,
  ...params
}: Props) {
  const styles = useStyleSheet(styleSheet)
  const dispatch = useAppDispatch()
  const navigation = useRkeNavigation()
  const order = useAppSelector(createOrderSelector(orderId))
  const isBidding = useAppSelector(createOrderIsBiddingSelector(orderId))
  const {isReloading, reloadOnReturn} = useOrderReload(orderId, isFromChat)
  const bidType = params.bidType ?? BidType.ZAYAVKA
  const [state] = useState(() => createBidFormState(Number(orderId) || 0))
  const [isClientShutterVisible, setIsClientShutterVisible] = useState(false)
  const scroll = useFormScroll()

  const {bidForms, last_zayavka} = order?.full_view ?? {}
  // The card may have handed its slide over before it knew that the order is answered.
  const bidSlide = (!last_zayavka && cachedBidSlide) || bidForms?.[bidType]?.bidSlideData
  const stavka = getStavkaElement(bidSlide?.elements)
  const form: BidForm = {
    orderId,
    order,
    bidType,
    bidSlide,
    maxBidTextLength,
    analyticsExtraData,
    state,
    scroll,
  }
  const {submit, isSent, wasSubmitted} = useSubmitBid(form, {
    ...params,
    isFromChat,
    isLoading: isReloading || isBidding,
  })
  const isLoading = isReloading || isBidding || isSent

  const latestForm = usePersistCallback(() => form)
  useMount(() => {
    // The reports leave out a form that was opened without a kind of bid.
    if (params.bidType) reportFormOpen(form)
    void dispatch(getOrderBidTemplates())
    void dispatch(onClaimOpened(orderId))
    return () => {
      if (!wasSubmitted.current) reportFormLeft(latestForm())
    }
  })

  // A new offer of the server's has a new cost, also for a price that the specialist leaves alone.
  const askForCost = usePersistCallback(() => {
    const {nk_stoim, nk_edizm} = priceOf(stavka, getDefaultStore().get(state.priceAtom))
    if (stavka && nk_stoim) void state.calcPossiblePrice(nk_stoim, nk_edizm)
  })
  useUnfinishedBid(form, wasSubmitted, askForCost)
  const offer = bidSlide?.price_hsh
  // biome-ignore lint/correctness/useExhaustiveDependencies: the offer is the occasion.
  useEffect(() => askForCost(), [askForCost, offer])

  /** The slide that the card has handed over gives way to the order's own. */
  const forgetCachedSlide = () => navigation.setParams({cachedBidSlide: undefined})

  // What the banner sells changes the bid's price.
  function onPressBanner() {
    reloadOnReturn()
    forgetCachedSlide()
  }

  useOfferReload(() => {
    forgetCachedSlide()
    void dispatch(loadOrder(orderId))
  })

  const hasFields = Boolean(stavka || getComments4ClientElement(bidSlide?.elements))
  return (
    <>
      <View testID="bid_form" style={styles.screen}>
        <Header orderId={orderId} openClientShutter={() => setIsClientShutterVisible(true)} />
        {isLoading || hasFields ? (
          <Content form={form} isLoading={isLoading} onPressBanner={onPressBanner}>
            {!isReloading && !isSent && <SubmitArea form={form} isBidding={isBidding} onSubmit={submit} />}
          </Content>
        ) : (
          <NoForm form={form} />
        )}
      </View>
      <ClientCard
        orderId={orderId}
        isVisible={isClientShutterVisible}
        fromPage={NAVIGATION.BidOrder}
        analyticsExtraData={analyticsExtraData}
        onClose={() => setIsClientShutterVisible(false)}
      />
    </>
  )
}

/** Reloads the order when the form opens, and on a return to the form where that was asked for. */
function useOrderReload(orderId: string, isFromChat: boolean) {
  const dispatch = useAppDispatch()
  const navigation = useRkeNavigation()
  const isLoading = useAppSelector(
    state => createOrderDetailSelector(orderId)(state)?.orderIsLoading ?? false,
  )
  // A form drawn for the one frame before the reload would spend the banner's showing and ask for payment methods.
  const [hasBegun, setHasBegun] = useState(false)
  const isDue = useRef(true)

  const reloadIfDue = usePersistCallback(() => {
    if (!isDue.current) return
    isDue.current = false
    setHasBegun(true)
    if (orderId) {
      void dispatch(
        getOrder({orderId, showLoadingState: true, sourceScreen: OrderGetterSourceScreen.BID_SCREEN}),
      )
    } else {
      // The logs know both by these texts, whatever the names in them.
      const message = isFromChat
        ? `${LogTags.Chat} Missing orderId in bidFromChat.`
        : `${LogTags.BidForm} Missing orderId in mapDispatchToProps at bid form.`
      logger.error({tags: [DomainEnum.KE_ORDER_BID]}, message)
    }
  })
  useEffect(() => {
    reloadIfDue()
    return navigation.addListener('focus', reloadIfDue)
  }, [navigation, reloadIfDue])

  return {
    isReloading: isLoading || !hasBegun,
    reloadOnReturn() {
      isDue.current = true
    },
  }
}

const styleSheet = createStyleSheet(({theme: {colors}}) => ({
  screen: {flex: 1, backgroundColor: colors.backgroundSecondary},
}))
