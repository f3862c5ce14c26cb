import type {Gallery} from './sketch'

const ROWS: Record<string, string[]> = {
  RU: ['#ffffff', '#0039a6', '#d52b1e'],
  AM: ['#d90012', '#0033a0', '#f2a800'],
  BG: ['#ffffff', '#00966e', '#d62612'],
  DE: ['#000000', '#dd0000', '#ffce00'],
  EE: ['#0072ce', '#000000', '#ffffff'],
  LT: ['#fdb913', '#006a44', '#c1272d'],
}

/** "RU.png". A few countries: the app has a box of its own for a flag that is missing. */
export const flagGallery: Gallery = file => {
  const rows = ROWS[file.replace(/\.png$/, '')]
  if (!rows) return null
  const stripes = rows.map((colour, row) => `<rect y="${row * 5}" width="20" height="5" fill="${colour}"/>`)
  return {
    svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 15">${stripes.join('')}</svg>`,
    fitTo: {mode: 'width', value: 80},
  }
}
