/*
 * Pins down the choice of heading size and, separately, the count of lines beneath it.
 */
import {calcHeadingSize, calcMaxLines} from './calcHeadingSize'

// The tested module reads the screen and the platform while loading, so both must be mocked before
// that; Jest lifts these calls above the imports.
jest.mock('~/platform/screen', () => ({screen: {size: () => ({width: 412, height: 915})}}))
jest.mock('~/platform/os', () => jest.requireActual('~/platform/os/index.web'))

const FIVE_WORDS = 'Найди новые места в базе'
const ONE_WORD = 'электрооборудовать'

// In the second case the text has 24 letters and the height allows one line; `HeadingS` is the
// first size to hold them all in 360. At width 5 every size breaks words, so the height alone
// gives 3 lines.
test.each([
  [FIVE_WORDS, 360, 100, 'HeadingL', 'HeadingL', 2],
  [FIVE_WORDS, 360, 50, 'HeadingL', 'HeadingS', 1],
  [FIVE_WORDS, 200, 60, 'HeadingXL', 'HeadingS', 2],
  [ONE_WORD, 360, 100, 'HeadingXL', 'HeadingM', 1],
  [FIVE_WORDS, 5, 100, 'HeadingXL', 'HeadingS', 3],
  ['Заказы', 360, 10, 'HeadingL', 'HeadingL', 1],
] as const)(
  '"%s" in %i × %i, from %s down, is %s on %i lines',
  (text, width, height, maxSize, size, numberOfLines) => {
    expect(calcHeadingSize(text, width, height, maxSize)).toEqual({size, numberOfLines})
  },
)

test('a word that must stay whole and fits no line gets one line', () => {
  expect(calcHeadingSize(ONE_WORD, 100, 300, 'HeadingL', true)).toEqual({size: 'HeadingS', numberOfLines: 1})
})

test.each([
  ['ab cd ef', false, 2, false],
  ['ab cdefghijklm', false, 4, true],
  ['ab cdefghijklm no', true, 1, true],
  ['ab cde-ghijklm no', true, 2, true],
])(
  '"%s" at five letters a line (words kept whole: %s) takes %i lines',
  (text, keepsWordsWhole, maxOfLines, hasBrokenWord) => {
    expect(calcMaxLines(text.split(' '), 5, keepsWordsWhole)).toEqual({maxOfLines, hasBrokenWord})
  },
)
