import {NBSP, prettyNumber} from '@vandro/utils'

/** Never more than there is: what is left of a kopeck is cut off. */
export function balanceText(balance: number, smallestStep: number, currency: string) {
  // 1.15 × 100 is 114.99999999999999, and cutting that would lose a kopeck.
  const kopecks = Math.floor(Number((balance * 100).toFixed(4)))
  return (
    prettyNumber(kopecks / 100, {fixTo: smallestStep < 1 ? 2 : undefined, replaceDot: true}) + NBSP + currency
  )
}
