import {PremiumSubsSource} from '@vandro/analytics/features/PremiumSubsSource'
import {type BoardListRow, OrdersBoardListViewType as View} from '~/entities/ke-orders-entity'
import {AdFoxBanner} from '~/modules/ads'
import {OrdersCarousel} from '../../items/carousel/OrdersCarousel'
import {Divider} from '../../items/divider/Divider'
import {PremiumRepeatPointOrders} from '../../items/premium/PremiumRepeatPointOrders'
import {SubscriptionEntryPointOrders} from '../../items/premium/SubscriptionEntryPointOrders'
import {SurveyWidget} from '../../survey/SurveyWidget'
import {emptyStateActionsHandler} from '../emptyState/emptyStateActionsHandler'
import {OrdersBoardEmptyState} from '../emptyState/OrdersBoardEmptyState'
import {openMap, openOrder, openPremium, openPremiumAgain, openSurveyForm} from './orderListHandlers'
import {UnsupportedRow} from './UnsupportedRow'

/** Whatever stands between the orders. */
export function SecondaryRow({row}: {row: BoardListRow}) {
  const {type, details, itemIndex} = row
  switch (type) {
    case View.carousel:
      return (
        <OrdersCarousel carouselId={details.carouselId} groupItemIndex={itemIndex} onPressItem={openOrder} />
      )
    case View.emptyState:
      return details && <OrdersBoardEmptyState data={details} actionsHandler={emptyStateActionsHandler} />
    case View.divider:
      return (
        <Divider title={details.title} button={details.button} itemIndex={itemIndex} onPressItem={openMap} />
      )
    case View.survey:
      return <SurveyWidget data={details} openKeForm={openSurveyForm} />
    case View.premiumBlock: {
      const {title, description, buttonLabel} = details
      return (
        <SubscriptionEntryPointOrders
          data={{title, description, button: buttonLabel, with_diamond: false, spec_ids: []}}
          fromPage={PremiumSubsSource.BOARD}
          withMargin
          onPress={openPremium}
        />
      )
    }
    case View.premiumRepeatBlock:
      return <PremiumRepeatPointOrders title={details.title} onPress={openPremiumAgain} />
    case View.adFoxBanner:
      return details.adUnitId ? <AdFoxBanner adUnitId={details.adUnitId} itemIndex={itemIndex} /> : null
    default:
      return <UnsupportedRow row={row} />
  }
}
