/*
 * Hands each call to the recorder with a usual answer. A banner is 100 high, or `maxHeight` if
 * that is lower: 60 gives 60.
 */
import {answerAsTold} from '../recorder'
import type {Ads} from './contract'

export {AdBanner} from './AdBanner'

const BANNER_HEIGHT = 100

export const ads: Ads = {
  initialize: () => answerAsTold('ads', 'initialize', [], undefined),
  getInlineSize: (width, maxHeight) =>
    answerAsTold('ads', 'getInlineSize', [width, maxHeight], {
      width,
      height: Math.min(BANNER_HEIGHT, maxHeight),
    }),
}
