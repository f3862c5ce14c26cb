import type {ImageProps} from 'react-native'
import {Picture} from '~/platform/picture'
import {useTheme} from '../../theme/useTheme'
import type {ColorName} from '../../tokens/colors'
import {getCdnPathByParams, type LegacyIconParams} from './getCdnPathByParams'

export interface LegacyIconProps
  extends LegacyIconParams,
    Pick<ImageProps, 'source' | 'style' | 'testID' | 'onError'> {
  color?: ColorName
}

/** A named icon or any other picture, tinted with a colour of the theme. The name wins over `source`. */
export function LegacyIcon({source, iconName, size, solid, color, style, testID, onError}: LegacyIconProps) {
  const {colors} = useTheme()
  const uri = getCdnPathByParams({iconName, solid, size})
  const shown = uri ? {uri} : source
  if (!shown) return null
  return (
    <Picture
      testID={testID}
      source={shown}
      style={[{width: size, height: size, tintColor: color && colors[color]}, style]}
      resizeMode="contain"
      onError={onError}
    />
  )
}
