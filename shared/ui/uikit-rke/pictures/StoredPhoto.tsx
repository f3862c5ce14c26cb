import {useState} from 'react'
import {Image, type ImageProps, PixelRatio} from 'react-native'

/** The address under which the picture host gives a stored photo with a height of so many points. */
export const scaledPhoto = (uri: string, height: number) =>
  `${uri}-h${Math.round(height * PixelRatio.get())}.jpg`

/** So much higher than wide are upright photos, which fill their place too. */
const UPRIGHT = 4 / 3

interface Props extends Omit<ImageProps, 'source' | 'onError'> {
  uri: string
  /** Of its place, in points. */
  width: number
}

/**
 * A stored photo, no larger than its place needs it: the original has megabytes to load, and takes some 50 of a phone's
 * memory. It comes only where the host has no smaller one.
 */
export function StoredPhoto({uri, width, ...rest}: Props) {
  const [unscaled, setUnscaled] = useState<string>()
  const source = {uri: uri === unscaled ? uri : scaledPhoto(uri, width * UPRIGHT)}
  return <Image {...rest} source={source} onError={() => setUnscaled(uri)} />
}
