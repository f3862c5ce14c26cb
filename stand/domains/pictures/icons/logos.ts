/** Plain lettering in place of logos that the icon set lacks, as strokes in its box of 256. */
const STROKES = {
  visa: 'M24 96l24 64 24-64M92 96v64M156 104c-8-10-40-12-40 6 0 20 42 12 42 34 0 18-34 20-44 6M176 160l24-64 24 64M184 140h32',
  mir: 'M24 160V96l24 40 24-40v64M100 96v64l40-64v64M168 160V96h28a20 20 0 010 40h-28',
  sbp: 'M80 106c-8-12-52-16-52 22s44 34 52 22M148 96h-40v64h24a18 18 0 000-36h-24M176 160V96h48v64',
  uah: 'M84 84c10-28 84-28 84 8 0 40-84 36-84 76 0 36 74 36 88 8M64 112h128M64 144h128',
  vk: 'M40 88l36 80 36-80M144 80v96M208 80l-60 48 64 48',
  ok: 'M76 88a40 40 0 100 80 40 40 0 000-80M148 80v96M212 80l-60 48 64 48',
}

/**
 * These circles have colours of their own, so they follow neither the icon's text colour nor the
 * stroke width.
 */
const MASTERCARD =
  '<circle cx="92" cy="128" r="64" fill="#EB4B3C"/><circle cx="164" cy="128" r="64" fill="#F5A623"/>'

/**
 * Taken from the keys of STROKES, so new lettering there becomes a valid name by itself.
 */
export type Logo = keyof typeof STROKES | 'mastercard'

/**
 * `width` is in units of the 256 box. Without `fill="none"` the open strokes would be filled in.
 */
export const logoArt = (logo: Logo, width: number) =>
  logo === 'mastercard'
    ? MASTERCARD
    : `<path d="${STROKES[logo]}" fill="none" stroke="currentColor" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
