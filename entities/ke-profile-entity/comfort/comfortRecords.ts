export type {
  ComfortActiveFeature,
  ComfortActiveScreen,
  ComfortAutoBill,
  ComfortButton,
  ComfortDisclaimer,
  ComfortEntryPoint,
  ComfortItem,
  ComfortListingPromotion,
  ComfortModalInfo,
  ComfortMoreFeatures,
  ComfortNotification,
  ComfortOfferScreen,
  ComfortPeriod,
  ComfortPeriodList,
  ComfortPrice,
  ComfortStatisticsGroup,
  ComfortTariff,
  ComfortTariffList,
  KePrepComfortSubscriptionFeature,
  KePrepComfortSubscriptionPaymentTypeEnum,
} from '@vandro/network/schema.generated'

/** The standard tariff is sold as one of the comfort subscription's. */
export const ZELKO_STANDARD_TARIFF_CODE = 'zelko_standard'

/** The feature that describes the standard tariff. */
export const ORDERS_WITHOUT_COMPETITION_FEATURE_ID = 'ORDERS_WITHOUT_COMPETITION_FEATURE'

export const ANALYTICS_SCREEN_NAME_ACTIVE = 'zelko.comfort.active'
export const ANALYTICS_SCREEN_NAME_NOT_ACTIVE = 'zelko.comfort.not_active'
