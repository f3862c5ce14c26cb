/*
 * Maps picture names to an image source with its drawn size and `spaceBelow`. The stills share a
 * height of 128 and differ only in width; the animated one brings its own figures.
 */
import {SadManImage} from '../../pictures/bitmaps'

const still = (source: number, width = 128) => ({source, width, height: 128, spaceBelow: 7}) as const

export const ERROR_PICTURES = {
  gear: still(require('../../pictures/gear.png')),
  tools: still(require('../../pictures/tools.png')),
  sadMan: still(SadManImage),
  dog: still(require('../../pictures/dog.png'), 165),
  brokenVase: still(require('../../pictures/brokenVase.png'), 141),
  tv: {source: require('../../pictures/tv.gif'), width: 200, height: 200, spaceBelow: 4},
} as const
