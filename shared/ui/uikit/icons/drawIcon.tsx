import type {ReactElement} from 'react'
import type {ColorValue, ImageProps} from 'react-native'
import {LightPicture} from '~/platform/picture/LightPicture'
import {CDN_BASE_URL} from './cdn'

export interface SizedIconProps extends Pick<ImageProps, 'onError' | 'style' | 'testID'> {
  /** A colour, not a key of the theme. Without it the picture keeps its own colours. */
  color?: ColorValue
}

/** `Icon16Plus`, `Icon24Plus` and their like. */
export type SizedIcon = (props: SizedIconProps) => ReactElement

export const iconUri = (size: number, name: string) => `${CDN_BASE_URL}/${size}/${name}.png`

/** Not a component, so that an icon is one level of the tree and not two. */
export function drawIcon(size: number, name: string, {color, onError, style, testID}: SizedIconProps) {
  return (
    <LightPicture
      source={{uri: iconUri(size, name)}}
      style={[{width: size, height: size, tintColor: color}, style]}
      resizeMode="contain"
      onError={onError}
      testID={testID}
    />
  )
}
