export const SIZES = {m: 101, s: 80}

export type TileSize = keyof typeof SIZES

const CONTENT_BY_SIZE = {
  m: {iconSize: 24, testIdEnding: 'M', longestName: 23},
  s: {iconSize: 16, testIdEnding: 'S', longestName: 15},
}

/** A tile as wide as its parent holds what an "m" one does. */
export const getTileContent = (size: TileSize = 'm') => CONTENT_BY_SIZE[size]
