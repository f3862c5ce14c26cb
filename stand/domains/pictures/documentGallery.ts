/*
 * Draws a diploma as SVG, with the ink of its border and heading chosen by the file's name, and
 * gives null for a name that it doesn't know.
 */
import type {Gallery} from './sketch'

const INKS: Record<string, string> = {red: '#a3323c', green: '#2f7a5b', blue: '#2f4b8f', gold: '#a87b1d'}
/**
 * Each line is centred on x = 500: the first, 520 wide, starts at 240. Rows lie 60 apart, from y =
 * 400 to 580.
 */
const LINE_WIDTHS = [520, 580, 460, 560]

/** "red.jpg", in any rendition: the photo of a diploma. */
export const documentGallery: Gallery = file => {
  // The optional ending admits renditions: "red.jpg-w300.jpg" gives "red" as well. The size in it
  // is ignored, as the picture is fitted to 620 anyway.
  const ink = INKS[file.match(/^(\w+)\.jpg(?:-[wh]\d+\.jpg)?$/)?.[1] ?? '']
  if (!ink) return null
  const lines = LINE_WIDTHS.map(
    (width, row) =>
      `<rect x="${500 - width / 2}" y="${400 + row * 60}" width="${width}" height="16" rx="8" fill="#b9b2a0"/>`,
  )
  return {
    svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1000 1000">
      <rect width="1000" height="1000" fill="#cbb79c"/>
      <rect x="90" y="70" width="820" height="860" rx="10" fill="#fbf7ea"/>
      <rect x="130" y="110" width="740" height="780" fill="none" stroke="${ink}" stroke-width="14"/>
      <circle cx="500" cy="215" r="44" fill="#d2a94b"/>
      <rect x="320" y="295" width="360" height="44" rx="10" fill="${ink}"/>
      ${lines.join('')}
      <path d="M230 780q40-90 60-20t50-10t70 5" fill="none" stroke="#33478f" stroke-width="7"/>
      <g fill="none" stroke="#4a63c0" stroke-width="7"><circle cx="700" cy="750" r="76"/><circle cx="700" cy="750" r="50"/></g>
    </svg>`,
    fitTo: {mode: 'width', value: 620},
  }
}
