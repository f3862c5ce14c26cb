/*
 * Pins down the label width estimate: plain sums, the minimum of 50 and the cap of 152.
 */
import {type Description, getDescriptionWidth} from './measures'

test.each<[Description, number]>([
  [{title: 'Ремонт'}, 70],
  [{title: 'Да', subtitle: {prefix: 'до', body: '1500', postfix: ' ₽'}}, 85.5],
  [{}, 50],
  [{title: 'Репетитор по математике'}, 152],
])('the label %j is %d wide', (description, width) => expect(getDescriptionWidth(description)).toBe(width))
