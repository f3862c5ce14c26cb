import {MILLISECONDS_IN_MINUTE, MILLISECONDS_IN_SECOND} from '@vandro/utils'
import md5 from 'blueimp-md5'

export const range5 = [0, 1, 2, 3, 4]

export const LAST_NUMBER = range5.length ** 2

/** 1 to 25 in a random order. */
export function createShuffledArray() {
  const numbers = Array.from({length: LAST_NUMBER}, (_, index) => index + 1)
  for (const [index, number] of numbers.entries()) {
    const other = Math.floor(Math.random() * LAST_NUMBER)
    numbers[index] = numbers[other] ?? number
    numbers[other] = number
  }
  return numbers
}

const GRID_MARGIN = 26

/** Five cells fill the window but for its margins. Their whole width is rounded, not that of each. */
export const cellSide = (windowWidth: number) => Math.floor(windowWidth - 2 * GRID_MARGIN) / range5.length

/** "01:05". The minutes never turn into hours. */
export function clockText(elapsedMs: number) {
  const minutes = Math.floor(elapsedMs / MILLISECONDS_IN_MINUTE)
  const seconds = Math.floor((elapsedMs % MILLISECONDS_IN_MINUTE) / MILLISECONDS_IN_SECOND)
  return [minutes, seconds].map(part => String(part).padStart(2, '0')).join(':')
}

/** The time in seconds, with the digest by which the server knows that the app sends it. */
export function signResult(prepId: string, elapsedMs: number, proof: string) {
  const result = Math.round(elapsedMs) / MILLISECONDS_IN_SECOND
  return {prepId, result, hash: md5(`${prepId}-${result}-${proof}`)}
}
