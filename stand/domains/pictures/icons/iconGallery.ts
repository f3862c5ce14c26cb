/*
 * Serves an icon only in a listed size and under a name from the app's own list, and null
 * otherwise.
 */
import names from '../../../../shared/ui/uikit/icons/iconNames.json'
import type {Gallery} from '../sketch'
import {iconArt} from './iconArt'

const SIZES = [16, 24]
/** Sharp on the densest screens. */
const DENSITY = 4

/** "24/plus.png" */
export const iconGallery: Gallery = file => {
  const [, size = '', name = ''] = file.match(/^(\d+)\/(\w+)\.png$/) ?? []
  if (!SIZES.includes(Number(size)) || !names.includes(name)) return null
  // Size 24 comes out 96 pixels wide.
  return {svg: iconArt(name, Number(size)), fitTo: {mode: 'width', value: Number(size) * DENSITY}}
}
