/*
 * Turns a file name into a drawn portrait, or null for other names. Both versions pass the same
 * number to snapshot, so the retouch alone sets them apart.
 */
import {snapshot} from '../drawing/snapshot'
import type {Gallery} from '../sketch'
import {portrait} from './portrait'

const FRAME = {x: 0, y: 0, width: 1200, height: 1500}

/** "woman-1.png", and "woman-1-light.png" for the same one after a retouch. */
export const avatarGallery: Gallery = file => {
  const [, kind, variant, retouch] = file.match(/^(woman|man)-(\d+)(-light)?\.png$/) ?? []
  if (kind !== 'woman' && kind !== 'man') return null
  return {
    svg: snapshot(portrait(kind, !!retouch), Number(variant), FRAME),
    fitTo: {mode: 'width', value: 320},
  }
}
