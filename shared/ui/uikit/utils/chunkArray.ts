import chunk from 'lodash/chunk'

/** Cuts a list into chunks of `size`. The short one comes last, or with `remainderFirst` first. */
export function chunkArray<T>(list: readonly T[], size: number, remainderFirst = false): T[][] {
  const remainder = remainderFirst ? list.length % size : 0
  const chunks = chunk(list.slice(remainder), size)
  return remainder > 0 ? [list.slice(0, remainder), ...chunks] : chunks
}
