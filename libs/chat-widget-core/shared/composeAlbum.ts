import sumBy from 'lodash/sumBy'

/** How much of a row a picture takes: ultra-wide, wide, square, vertical. */
const WEIGHTS = {U: 0.74, W: 0.5, S: 0.35, V: 0.255}

type AspectRatioType = keyof typeof WEIGHTS
type Sized = {width?: number | null; height?: number | null}
type Classed = {aspectRatio: number; aspectRatioType: AspectRatioType}

export type AlbumPicture<Picture> = Picture & Classed & {gridBasis: `${number}%`}

/** The class goes by the ratio's first two decimals: a 16:9 picture (1.77) is wide, and a 5:6 one (0.83) vertical. */
function classOf({width, height}: Sized): Classed {
  const aspectRatio = Math.trunc(((width ?? 1) * 100) / (height ?? 1)) / 100
  if (!aspectRatio || !Number.isFinite(aspectRatio)) return {aspectRatio, aspectRatioType: 'S'}
  if (aspectRatio >= 16 / 9) return {aspectRatio, aspectRatioType: 'U'}
  if (aspectRatio >= 1.2) return {aspectRatio, aspectRatioType: 'W'}
  return {aspectRatio, aspectRatioType: aspectRatio >= 5 / 6 ? 'S' : 'V'}
}

const weightOf = ({aspectRatioType}: Classed) => WEIGHTS[aspectRatioType]

function splitIntoRows<Picture extends Classed>(pictures: Picture[]): Picture[][] {
  const classes = pictures.map(({aspectRatioType}) => aspectRatioType).join('')
  if (/^[WU]..$/.test(classes)) return [pictures.slice(0, 1), pictures.slice(1)]
  if (classes === 'VVV') return [pictures]

  const rows: Picture[][] = []
  for (const picture of pictures) {
    const row = rows.at(-1)
    const places = rows.length === 1 ? 2 : 3
    if (row && row.length < places && sumBy(row, weightOf) + weightOf(picture) <= 1) row.push(picture)
    else rows.push([picture])
  }
  return rows
}

/** The pictures of a message in rows, each with its share of the row's width. */
export const composeAlbum = <Picture extends Sized>(pictures: Picture[]): AlbumPicture<Picture>[][] =>
  splitIntoRows(pictures.map(picture => ({...picture, ...classOf(picture)}))).map(row =>
    row.map(picture => ({
      ...picture,
      gridBasis: `${Math.trunc((weightOf(picture) / sumBy(row, weightOf)) * 100)}%`,
    })),
  )
