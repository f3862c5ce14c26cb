import {picture} from '~/platform/picture'
import {BaseImage, type BoxedPictureProps} from './BaseImage'
import {ImageWithSkeleton} from './ImageWithSkeleton'

export interface ImageProps extends BoxedPictureProps {
  /** Covers the picture with a grey block while it loads. */
  hasSkeleton?: boolean
}

/** A picture clipped to a box. */
export function Image({hasSkeleton, ...rest}: ImageProps) {
  return hasSkeleton ? <ImageWithSkeleton {...rest} /> : <BaseImage {...rest} />
}

Image.displayName = 'ImageComponent'
Image.clearMemoryCache = picture.clearMemoryCache
Image.clearDiskCache = picture.clearDiskCache
Image.resizeMode = {
  center: 'center',
  cover: 'cover',
  contain: 'contain',
  stretch: 'stretch',
  repeat: 'repeat',
} as const
