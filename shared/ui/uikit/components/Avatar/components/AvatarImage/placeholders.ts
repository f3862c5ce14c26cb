/*
 * Maps avatar sizes to silhouette pictures; `xxs` reuses the `xs` file. The paths are literals
 * because the bundler resolves `require` while building.
 */
import type {ImageSourcePropType} from 'react-native'
import type {AvatarSize} from '../../avatarSizes'

export const PLACEHOLDER_BY_SIZE_MAP: Record<AvatarSize, ImageSourcePropType> = {
  xl: require('./assets/placeholderXL.png'),
  l: require('./assets/placeholderL.png'),
  m: require('./assets/placeholderM.png'),
  s: require('./assets/placeholderS.png'),
  xs: require('./assets/placeholderXS.png'),
  xxs: require('./assets/placeholderXS.png'),
}
