/*
 * Draws a chat reaction from the name in its file. Most are two layers of one glyph, the filled
 * form in a light colour under the thin form in a darker one, while the "Ok" hand is built from
 * strokes. Unknown names give null.
 */
import {glyphArt} from './icons/glyphs'
import type {Gallery} from './sketch'

const HAND = {fill: '#ffcc4d', line: '#c98a12'}

const EMOJI: Record<string, {icon: string; fill: string; line: string}> = {
  ThumbUp: {icon: 'thumbs-up', ...HAND},
  Handshake: {icon: 'handshake', ...HAND},
  Thanks: {icon: 'hands-praying', ...HAND},
  Applause: {icon: 'hands-clapping', ...HAND},
  Yes: {icon: 'check-square', fill: '#7ed67a', line: '#24802b'},
  Fire: {icon: 'fire', fill: '#ff9436', line: '#d9431a'},
  Smile: {icon: 'smiley', ...HAND},
  No: {icon: 'x-circle', fill: '#ff8f8f', line: '#cf2a2a'},
}

/**
 * The width at density 1; "2x" gives 64 and "3x" gives 96.
 */
const SIZE = 32

/** The icon set has no such hand: the forefinger and the thumb make a ring, and three fingers stand up. */
const HAND_OK = [
  {colour: HAND.line, more: 10},
  {colour: HAND.fill, more: 0},
]
  .map(
    ({colour, more}) => `<g fill="none" stroke="${colour}" stroke-linecap="round" stroke-linejoin="round">
      <path d="M169 172V210" stroke-width="${64 + more}"/>
      <path d="M146 150L134 44M170 148L172 32M192 158L212 56" stroke-width="${20 + more}"/>
      <circle cx="96" cy="146" r="36" stroke-width="${22 + more}"/></g>`,
  )
  .join('')

/**
 * HAND_OK holds the same strokes twice. The lower ones are 10 wider, so 5 of the line colour shows
 * on each side as an outline. Swapping the layers would hide the fill.
 */
function drawingOf(name: string) {
  if (name === 'Ok') return HAND_OK
  const emoji = EMOJI[name]
  if (!emoji) return null
  const {icon, fill, line} = emoji
  return `<g fill="${fill}">${glyphArt(icon, 'fill')}</g><g fill="${line}">${glyphArt(icon, 'light')}</g>`
}

/** "emojiFire2x.png": the pictures of the chat's reactions. */
export const emojiGallery: Gallery = file => {
  // The name takes letters only, so it stops before the density: "emojiFire2x.png" gives "Fire"
  // and "2".
  const [, name = '', density = '1'] = file.match(/^emoji([A-Z][A-Za-z]+)(?:([23])x)?\.png$/) ?? []
  const drawing = drawingOf(name)
  if (!drawing) return null
  return {
    svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">${drawing}</svg>`,
    fitTo: {mode: 'width', value: SIZE * Number(density)},
  }
}
