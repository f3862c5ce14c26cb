/*
 * Stacks the blocks of an order's card from the header down to the subscription entry.
 * paramsByBlock deals the order's parameters out once per render, and the blocks are then handed
 * their shares of the result. Whether there is a bid decides on which side of the card the similar
 * orders stand and which page source their analytics carry. The one piece of state is whether the
 * order offer is being explained: a badge press sets it and the modal's close callback clears it.
 */
import {PremiumSubsSource} from '@vandro/analytics/features/PremiumSubsSource'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {memo, useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {BoardType, type KeSearchSnippet, PageSource} from '~/entities/ke-orders-entity'
import type {OrderRecord} from '~/entities/order'
import {OrderOfferHowItWorksModal} from '~/modules/order-offers'
import {SubscriptionEntryPointOrders} from '~/modules/orders'
import {ClientInfo} from '../client/ClientInfo'
import {OwnReview, Review} from '../client/reviews'
import {Header, type TitleLayoutHandler} from '../header/Header'
import {SafeDealOffer} from '../offers/SafeDealOffer'
import {ZelkoStandardClientOrderBlock, ZelkoStandardOffer} from '../offers/standardTariffBlocks'
import {AllocParamsList} from '../params/AllocParamsList'
import {BaseOrderInfo} from '../params/BaseOrderInfo'
import {BadgesParamsList, GeneralInformation} from '../params/DefaultParam'
import {Phone} from '../params/Phone'
import {Price} from '../params/Price'
import {CrossSell} from './CrossSell'
import {paramsByBlock} from './cardParams'
import {OrderSurvey} from './OrderSurvey'
import {PromotionBanner, runBannerAction} from './PromotionBanner'

interface Props {
  orderId: string
  /**
   * Undefined when the store holds no order with this id. The survey and the modal are still
   * rendered then.
   */
  order?: OrderRecord
  prepId: string
  crossSellOrders: KeSearchSnippet[]
  isOrderWithBid: boolean
  /**
   * Handed through to Header, whose layout lets the card work out when the title has scrolled
   * away.
   */
  onTitleLayout: TitleLayoutHandler
  /** Given while the route asks for the standard tariff's price table. */
  endPriceTableRequest?(): void
}

/**
 * Kept outside the component, so CrossSell gets the same function in every render.
 */
const navigateToOrder = (orderId: string, boardOrderIndex: number) =>
  rkeNavigation.goTo(NAVIGATION.OrderDetails, {orderId, boardOrderIndex, boardType: BoardType.CROSS_SELL})

/**
 * The parameter names become the route's keys through the shorthand, so renaming one changes what
 * the opened screen receives.
 */
const openPremium = (spec_ids: number[], from_page: PremiumSubsSource) =>
  rkeNavigation.goTo(NAVIGATION.PremiumSubscriptions, {spec_ids, from_page})

/** The card from top to bottom. A block that has nothing to show draws nothing. */
export const OrderBlocks = memo(function OrderBlocks({
  orderId,
  order,
  isOrderWithBid,
  endPriceTableRequest,
  ...props
}: Props) {
  const [isOfferExplained, setIsOfferExplained] = useState(false)
  // Without an order this gives empty lists and undefined parameters, so the code below needs no
  // check of its own.
  const params = paramsByBlock(order)
  const {promotion_banner: promotion, premium_subs_banner: premium} = order?.full_view ?? {}

  // The price table belongs to the standard offer: an order without one has no table to open.
  useEffect(() => {
    // This also runs when there is no order, since hasStandardOffer is false then. Once the
    // request has ended the callback is undefined, and the effect's next run does nothing.
    if (!params.hasStandardOffer) endPriceTableRequest?.()
  }, [params.hasStandardOffer, endPriceTableRequest])

  const from_page = isOrderWithBid ? PageSource.ORDER_AFTER_BID : PageSource.ORDER_BEFORE_BID
  // Built once and placed in one of two spots below: above the order after a bid, below the survey
  // before one. The two conditions exclude each other, so it is never drawn twice.
  const crossSell = order && (
    <CrossSell
      orders={props.crossSellOrders}
      navigateToOrder={navigateToOrder}
      analyticsData={{orderId, from_page}}
    />
  )

  // Siblings appear on screen in the order written here. A press on a badge button with any key
  // other than 'order_offer' sets the modal's flag to false, so only that one key opens the
  // explanation.
  return (
    <>
      {isOrderWithBid && crossSell}
      {order && (
        <View style={styles.group}>
          <Header
            order={order}
            gallery={params.gallery}
            files={params.files}
            onTitleLayout={props.onTitleLayout}
          />
          {params.hasStandardOffer && (
            <ZelkoStandardOffer orderId={orderId} endPriceTableRequest={endPriceTableRequest} />
          )}
          {params.hasStandardClientOrder && <ZelkoStandardClientOrderBlock orderId={orderId} />}
          {order.is_safe_deal && <SafeDealOffer orderId={orderId} prepId={props.prepId} />}
          <GeneralInformation params={params.general} />
          <AllocParamsList orderId={orderId} params={params.placement} />
          <BadgesParamsList
            params={params.badges}
            onActionPress={({buttonKey}) => setIsOfferExplained(buttonKey === 'order_offer')}
          />
          <Phone orderId={orderId} param={params.phone} />
          <Price orderId={orderId} param={params.price} />
          <BaseOrderInfo params={params.baseInfo} />
          <Review param={params.review} />
          <OwnReview orderId={orderId} param={params.ownReview} />
          <ClientInfo orderId={orderId} params={params.client} />
          <PromotionBanner
            banner={promotion}
            onButtonPress={() => runBannerAction(orderId, promotion?.action)}
          />
        </View>
      )}
      <OrderSurvey orderId={orderId} />
      {!isOrderWithBid && crossSell}
      {premium && (
        <View style={styles.group}>
          <SubscriptionEntryPointOrders
            data={premium}
            orderId={orderId}
            fromPage={PremiumSubsSource.ORDER}
            onPress={openPremium}
          />
        </View>
      )}
      <OrderOfferHowItWorksModal
        orderId={orderId}
        fromPage={PageSource.ORDER}
        visible={isOfferExplained}
        onClose={() => setIsOfferExplained(false)}
      />
    </>
  )
})

const styles = StyleSheet.create({group: {marginTop: 8}})
