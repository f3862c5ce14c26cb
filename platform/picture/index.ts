import {Image} from 'react-native'
import type {Picture as PictureContract, Pictures} from './contract'

export const Picture: PictureContract = Image

export const picture: Pictures = {
  prefetch: uri =>
    Image.prefetch(uri).then(
      () => true,
      () => false,
    ),
  getSize: uri =>
    new Promise((resolve, reject) => {
      const fail = () => reject(new Error(`The picture ${uri} could not be loaded`))
      Image.getSize(uri, (width, height) => resolve({width, height}), fail)
    }),
  // The toolkit's picture view and the browser keep their caches to themselves.
  clearMemoryCache: async () => false,
  clearDiskCache: async () => false,
}
