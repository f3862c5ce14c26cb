import {snapshot} from './drawing/snapshot'
import {PHOTO_SUBJECTS, photoSize} from './photos'
import {SCENES} from './scenes'
import type {Gallery} from './sketch'

const UPRIGHT = {x: 0, y: -200, width: 1200, height: 1600}
const LYING = {x: -200, y: 0, width: 1600, height: 1200}

/**
 * "plumbing-2.1-w620.jpg": the first nearer look at the second photo of the subject, 620 pixels wide; "-h620" would be
 * its height. A chat and a portfolio add suffixes of their own.
 */
export const photoGallery: Gallery = file => {
  const [, name, digits, look = 0, side, length] =
    file.match(/^(\w+)-(\d+)(?:\.(\d+))?-([wh])(620|32)\.jpg(?:-(?:ppage30{1,2}|[wh]\d+)\.jpg)?$/) ?? []
  const subject = PHOTO_SUBJECTS.find(candidate => candidate === name)
  if (!subject) return null
  const variant = Number(digits)
  const {width, height} = photoSize(variant + Number(look))
  return {
    svg: snapshot(SCENES[subject], variant, width < height ? UPRIGHT : LYING, Number(look)),
    fitTo: {mode: side === 'w' ? 'width' : 'height', value: Number(length)},
  }
}
