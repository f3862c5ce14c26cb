import {snapshot} from '../drawing/snapshot'
import type {Gallery} from '../sketch'
import {portrait} from './portrait'

const FRAME = {x: 0, y: 0, width: 1200, height: 1500}

/** "woman-1.png" */
export const avatarGallery: Gallery = file => {
  const [, kind, variant] = file.match(/^(woman|man)-(\d+)\.png$/) ?? []
  if (kind !== 'woman' && kind !== 'man') return null
  return {svg: snapshot(portrait(kind), Number(variant), FRAME), fitTo: {mode: 'width', value: 320}}
}
