import type {ComponentType} from 'react'
import type {ImageProps} from 'react-native'
import type {Size} from '../screen/contract'

export interface Pictures {
  /** Loads a picture ahead of its showing. Tells whether that worked. */
  prefetch(uri: string): Promise<boolean>
  /** The natural size; refused when the picture can't be loaded. */
  getSize(uri: string): Promise<Size>
  /** Both tell whether the cache was emptied. */
  clearMemoryCache(): Promise<boolean>
  clearDiskCache(): Promise<boolean>
}

/** Reports the end of loading after a failure too. */
export type Picture = ComponentType<ImageProps>

/** A picture that costs next to nothing to mount, for icons and the rows of long lists. Its style gives its size. */
export type LightPicture = ComponentType<LightPictureProps>

interface LightPictureProps extends Pick<ImageProps, 'style' | 'blurRadius' | 'testID' | 'onError'> {
  source: {uri: string}
  resizeMode: 'cover' | 'contain' | 'stretch'
}
