export {useZelkoStandardOrderWidgetQuery} from './conditions/conditions.generated'
export {ZelkoStandardOrderOfferEditModal} from './conditions/ZelkoStandardOrderOfferEditModal'
export {OrderBusyModal} from './OrderBusyModal'
export {
  ZELKO_STANDARD_PRICE_TABLE_MODAL,
  ZELKO_STANDARD_TIME_SLOTS,
  ZELKO_STANDART_ORDER_OFFER_EDIT_MODAL,
} from './portalNames'
export {useZelkoStandardOrderPricesDataQuery} from './prices/prices.generated'
export {ZelkoStandardClientOrder} from './prices/ZelkoStandardClientOrder'
export {ZelkoStandardPriceTableModal} from './prices/ZelkoStandardPriceTableModal'
export {ZelkoStandardTimeSlotsModal} from './schedule/ZelkoStandardTimeSlotsModal'
export {ZelkoStandardWorkScheduleEntryPoint} from './schedule/ZelkoStandardWorkScheduleEntryPoint'
