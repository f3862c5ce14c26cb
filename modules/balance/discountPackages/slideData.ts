/*
 * Turns the server's answer into the records that the slides draw and analytics send, and holds
 * the two rules about prices: which one is preselected and how it is written. Each mapper returns
 * `undefined` when its slide is absent, so one missing slide does not spoil the others.
 */
import {NBSP, THINSP} from '@vandro/utils/characters'
import type {DiscountPackagesScreensQuery as Answer} from './discountPackages.generated'

/**
 * The type below has the same name as the object, so one import serves both for values and for
 * types.
 */
export const ScreenName = {Onboarding: 'onboarding', Discounts: 'discounts', Success: 'success'} as const
export type ScreenName = (typeof ScreenName)[keyof typeof ScreenName]

// Analytics get these records as JSON: the order of the fields counts, and an empty one is left out.

const text = (value?: string | null) => value || undefined

const packagesOf = ({me}: Answer) => me?.profile?.discountPackages

export function mapDiscountPackagesOnBoardingScreenData(answer: Answer) {
  const slide = packagesOf(answer)?.onBoarding
  if (!slide) return undefined
  return {
    title: text(slide.title),
    advantages: slide.advantages?.map(advantage => ({
      icon: text(advantage.icon),
      text: text(advantage.text),
    })),
    skipButtonText: text(slide.skipButtonText),
    continueButtonText: text(slide.continueButtonText),
  }
}

/**
 * The currency, sizes, prices and button text are passed on as they come; only the other texts go
 * through `text`.
 */
export function mapDiscountPackagesMainScreenData(answer: Answer) {
  const slide = packagesOf(answer)?.discountsScreen
  if (!slide) return undefined
  return {
    title: text(slide.title),
    subtitle: text(slide.subTitle),
    currencySymbol: slide.currencySymbol,
    discounts: slide.discounts?.map(({size, price, periodText}) => ({
      size,
      price,
      periodText: text(periodText),
    })),
    continueButtonText: slide.continueButtonText,
  }
}

export function mapDiscountPackagesSuccessScreenData(answer: Answer) {
  const slide = packagesOf(answer)?.successScreen
  if (!slide) return undefined
  return {
    title: text(slide.title),
    subtitle: text(slide.subTitle),
    closeButtonText: text(slide.closeButtonText),
  }
}

export const slidesOf = (answer: Answer) => ({
  onBoardingScreenData: mapDiscountPackagesOnBoardingScreenData(answer),
  mainScreenData: mapDiscountPackagesMainScreenData(answer),
  successScreenData: mapDiscountPackagesSuccessScreenData(answer),
})

/**
 * Partial, so that an empty object can stand for "not loaded yet".
 */
export type Slides = Partial<ReturnType<typeof slidesOf>>

/** That of the middle package. */
export function preselectedPrice({mainScreenData}: Slides) {
  const packages = mainScreenData?.discounts ?? []
  // Five packages give index 2, two give index 1, and none gives `undefined`. A null price becomes
  // `undefined` as well, so callers need to check for only one of them.
  return packages[Math.floor(packages.length / 2)]?.price ?? undefined
}

/** Unlike `prettyNumber` it also parts the thousands of four digits. No package costs a million. */
export function formatPrice(price: number, currency: string) {
  const thousands = Math.floor(price / 1000)
  // 12050 splits into 12 and 50, and the padding makes the latter `050`; without it the price
  // would read as 12 50.
  const digits = price < 1000 ? price : thousands + THINSP + String(price - thousands * 1000).padStart(3, '0')
  return digits + NBSP + currency
}
