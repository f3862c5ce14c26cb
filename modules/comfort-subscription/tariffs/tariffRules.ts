import compact from 'lodash/compact'
import {
  type ComfortActiveScreen,
  type ComfortPeriodList,
  type ComfortPrice,
  type ComfortTariff,
  type ComfortTariffList,
  getPriceWithSpaces,
  ORDERS_WITHOUT_COMPETITION_FEATURE_ID,
  ZELKO_STANDARD_TARIFF_CODE,
} from '~/entities/ke-profile-entity'
import type {TariffGrid} from './sheetPayloads'

// The offer is a grid: a tariff (its code) has one variant for each period that it is sold for.

type TariffList = ComfortTariffList | null | undefined
type Features = ComfortActiveScreen['features']

export const getTariffs = (list: TariffList) => compact(list?.tariffs)

/** In an offer, the server's suggestion; in an active subscription, the variant in use. */
export const getPrechosenTariff = (list: TariffList) => getTariffs(list).find(({isPrechosen}) => isPrechosen)

export const getVariants = (list: TariffList, code?: string) =>
  getTariffs(list).filter(tariff => tariff.code === code)

export const hasStandardTariff = (list: TariffList) =>
  getVariants(list, ZELKO_STANDARD_TARIFF_CODE).length > 0

export const getStandardFeature = (features: Features) =>
  features?.find(feature => feature?.id === ORDERS_WITHOUT_COMPETITION_FEATURE_ID)

export function getFilteredPeriods(
  periods: ComfortPeriodList | null | undefined,
  list: TariffList,
  code?: string,
) {
  const variants = getVariants(list, code)
  return compact(periods?.periods).filter(period =>
    variants.some(({periodCode}) => periodCode === period.code),
  )
}

/** One variant of each tariff: that of the prechosen period, else its first. None when no variant is prechosen. */
export function getTariffsOfPrechosenTariffPeriodCode(list: TariffList) {
  const period = getPrechosenTariff(list)?.periodCode
  if (!period) return []
  return getTariffs(list).filter(tariff => tariff === getVariantForPeriod(list, tariff.code, period))
}

export function getVariantForPeriod(list: TariffList, code: string, period?: string | null) {
  const variants = getVariants(list, code)
  return variants.find(({periodCode}) => periodCode === period) ?? variants[0]
}

/** The standard tariff is explained in the period sheet, so a list that holds it always leads there. */
export const hasAlternativePeriods = (list: TariffList, selected?: ComfortTariff) =>
  hasStandardTariff(list) ||
  getVariants(list, selected?.code).some(({periodCode}) => periodCode !== selected?.periodCode)

export function getPeriodModalData({periodList, features}: TariffGrid, tariff: ComfortTariff) {
  const feature = tariff.code === ZELKO_STANDARD_TARIFF_CODE && getStandardFeature(features)
  if (feature) return {title: tariff.title, description: feature.fullDescription, image: feature.image}
  return {title: periodList?.title, description: periodList?.description, image: null}
}

export const groupedPrice = (amount: number, {currency}: Pick<ComfortPrice, 'currency'>) =>
  `${getPriceWithSpaces(amount)} ${currency ?? ''}`

/** Without groups of digits. */
export const plainPrice = (amount: number, {currency}: Pick<ComfortPrice, 'currency'>) =>
  `${amount} ${currency ?? ''}`
