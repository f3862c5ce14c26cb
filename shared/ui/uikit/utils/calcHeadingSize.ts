import chunk from 'lodash/chunk'
import {os} from '~/platform/os'
import {currentScreenBreakpoint} from '../tokens/screenBreakpoint'
import {TOKENS} from '../tokens/TOKENS'

const LARGEST_FIRST = ['HeadingXL', 'HeadingL', 'HeadingM', 'HeadingS'] as const

export type HeadingSize = (typeof LARGEST_FIRST)[number]

const MEAN_LETTER_WIDTHS = {
  m: {
    ios: {HeadingXL: 24.2, HeadingL: 22.3, HeadingM: 18.8, HeadingS: 13.2},
    android: {HeadingXL: 24.6, HeadingL: 22.9, HeadingM: 17.7, HeadingS: 13.4},
  },
  s: {
    ios: {HeadingXL: 20.8, HeadingL: 16.6, HeadingM: 13.2, HeadingS: 10.3},
    android: {HeadingXL: 21.6, HeadingL: 16.8, HeadingM: 13.4, HeadingS: 10.7},
  },
}

const breakpoint = currentScreenBreakpoint()
const letterWidths = os.select(MEAN_LETTER_WIDTHS[breakpoint])

/** The largest heading in which the text fits a box without a broken word, and the lines that it takes. */
export function calcHeadingSize(
  text: string,
  width: number,
  height: number,
  maxSize: HeadingSize,
  keepsWordsWhole = false,
): {numberOfLines: number; size: HeadingSize} {
  // An unknown size would else silently become the smallest.
  if (!LARGEST_FIRST.includes(maxSize)) throw new Error('Invalid maxSize')

  const words = text.split(' ')
  const linesThatFit = (size: HeadingSize) =>
    Math.floor(height / TOKENS.oldFonts[breakpoint][size].lineHeight)
  const linesNeeded = (size: HeadingSize) =>
    calcMaxLines(words, Math.floor(width / letterWidths[size]), keepsWordsWhole)

  for (const size of LARGEST_FIRST.slice(LARGEST_FIRST.indexOf(maxSize))) {
    const {maxOfLines, hasBrokenWord} = linesNeeded(size)
    // A single word gets its line even in a box that is too low for it.
    const allowed = words.length === 1 ? 1 : linesThatFit(size)
    if (maxOfLines <= allowed && !hasBrokenWord) return {numberOfLines: maxOfLines, size}
  }

  const size = 'HeadingS'
  const limit = keepsWordsWhole ? linesNeeded(size).maxOfLines : Number.POSITIVE_INFINITY
  return {numberOfLines: Math.min(linesThatFit(size), limit), size}
}

/** With `keepsWordsWhole`, counting ends at the first word that is longer than a line: the text is cut there. */
export function calcMaxLines(words: string[], lineCapacity: number, keepsWordsWhole = false) {
  const capacity = Math.max(1, lineCapacity)
  const hasBrokenWord = words.some(word => word.length > capacity)
  const pieces = keepsWordsWhole ? words : words.flatMap(word => breakWord(word, capacity))

  let lines = 1
  let line: string | undefined
  for (const piece of pieces) {
    line = line === undefined ? piece : `${line} ${piece}`
    if (line.length <= capacity) continue
    lines += 1
    line = piece
    // Only a hyphen lets such a word go on in another line.
    if (piece.length > capacity) return {maxOfLines: piece.includes('-') ? lines : lines - 1, hasBrokenWord}
  }
  return {maxOfLines: lines, hasBrokenWord}
}

/** For the count alone: `calcHeadingSize` takes no size that breaks a word. */
const breakWord = (word: string, capacity: number) =>
  word.length <= capacity ? [word] : chunk(word.split(''), capacity).map(letters => letters.join(''))
