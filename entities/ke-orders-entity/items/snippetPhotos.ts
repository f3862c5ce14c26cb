/** With more photos the last preview counts the rest. */
export const PHOTOS_TO_RENDER_COUNT = 3

const OUTER_RADIUS = 16
const INNER_RADIUS = 4

const radius = (isOuter: boolean) => (isOuter ? OUTER_RADIUS : INNER_RADIUS)

/** Previews stand side by side, or as a block: two above each other, and a tall one on their right. */
export function getSnippetPhotoBorders(index: number, count: number, isOneRow = false) {
  if (isOneRow || count < PHOTOS_TO_RENDER_COUNT) {
    const left = radius(index === 0)
    const right = radius(index === count - 1)
    return {topL: left, topR: right, bottomR: right, bottomL: left}
  }
  const right = radius(index === 2)
  return {topL: radius(index === 0), topR: right, bottomR: right, bottomL: radius(index === 1)}
}
