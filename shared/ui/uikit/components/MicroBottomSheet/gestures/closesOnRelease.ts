/** A released sheet is judged by where its speed would carry it in this time. */
const COAST_SECONDS = 0.2
const CLOSING_SHARE = 0.4

export function closesOnRelease(position: number, velocity: number, sheetHeight: number) {
  'worklet'
  return position + velocity * COAST_SECONDS > sheetHeight * CLOSING_SHARE
}
