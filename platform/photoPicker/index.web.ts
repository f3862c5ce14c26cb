import type {Phone} from '../phone/contract'
import {answerAsTold} from '../recorder'
import type {PickedPhoto} from './contract'
import {createPhotoPicker} from './createPhotoPicker'
import {tellingOfFailures} from './tellingOfFailures'

const picker = createPhotoPicker(
  async uri => (await (await fetch(uri)).blob()).size,
  async () => undefined,
  // A browser leaves the page in sight beneath its window of files, and has these at once.
  () => () => undefined,
)

let next: PickedPhoto[] | Error | undefined

/** What the hand holds ready, once. */
function takeNext() {
  const taken = next
  next = undefined
  if (taken instanceof Error) throw taken
  return taken
}

export const photoPicker = tellingOfFailures({
  async takePhoto(options) {
    const photos = takeNext()
    return photos ? photos[0] : picker.takePhoto(options)
  },
  async choosePhotos(options) {
    return takeNext()?.slice(0, options?.limit ?? 1) ?? picker.choosePhotos(options)
  },
  /** A browser stays open behind its window of files: `phone.tell('photoPicker', 'lostPhotos', [photo])`. */
  lostPhotos: ({purpose}) => answerAsTold('photoPicker', 'lostPhotos', [purpose], []),
})

function asPhoto(asset: unknown): PickedPhoto {
  if (typeof asset !== 'object' || asset === null || !('uri' in asset) || typeof asset.uri !== 'string') {
    throw new Error('A photo for the picker needs at least a "uri"')
  }
  return {type: 'image/jpeg', width: 0, height: 0, ...asset, uri: asset.uri}
}

export const photoPickerHand: Pick<Phone, 'pick'> = {
  pick(assets) {
    next = assets instanceof Error ? assets : assets.map(asPhoto)
  },
}
