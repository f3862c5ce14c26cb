// No screen reaches this, only the gallery.
import type {ImageStyle, StyleProp} from 'react-native'
import {Icon} from '~/shared/ui/uikit/icons'
import {useTheme} from '~/shared/ui/uikit/theme/useTheme'

interface Props {
  style?: StyleProp<ImageStyle>
  /** From 16 on the large icon is drawn, below it the small one. */
  size?: number
  color?: string
}

export function Chevron({style, size = 24, color}: Props) {
  const {colors} = useTheme()
  return <Icon name="chevronRight" style={style} color={color ?? colors.g450} size={size >= 16 ? 24 : 16} />
}
