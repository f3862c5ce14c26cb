import {readFileSync} from 'node:fs'
import type {Gallery} from './sketch'

const HAND = {fill: '#ffcc4d', line: '#c98a12'}

const EMOJI: Record<string, {icon: string; fill: string; line: string}> = {
  Ok: {icon: 'hand-peace', ...HAND},
  ThumbUp: {icon: 'thumbs-up', ...HAND},
  Handshake: {icon: 'handshake', ...HAND},
  Thanks: {icon: 'hands-praying', ...HAND},
  Applause: {icon: 'hands-clapping', ...HAND},
  Yes: {icon: 'check-square', fill: '#7ed67a', line: '#24802b'},
  Fire: {icon: 'fire', fill: '#ff9436', line: '#d9431a'},
  Smile: {icon: 'smiley', ...HAND},
  No: {icon: 'x-circle', fill: '#ff8f8f', line: '#cf2a2a'},
}

const SIZE = 32

/** "emojiFire2x.png": the pictures of the chat's reactions. */
export const emojiGallery: Gallery = file => {
  const [, name = '', density = '1'] = file.match(/^emoji([A-Z][A-Za-z]+)(?:([23])x)?\.png$/) ?? []
  const emoji = EMOJI[name]
  if (!emoji) return null
  const drawing = (weight: string) =>
    readFileSync(require.resolve(`@phosphor-icons/core/assets/${weight}/${emoji.icon}-${weight}.svg`), 'utf8')
  const body = drawing('fill').replace('currentColor', emoji.fill)
  const lines = drawing('light').replace('currentColor', emoji.line)
  return {
    svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">${body}${lines}</svg>`,
    fitTo: {mode: 'width', value: SIZE * Number(density)},
  }
}
