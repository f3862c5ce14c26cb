/*
 * Draws the back chevron centred in a box of 24 by 24. Its colour is the bar theme's accent, a
 * colour name that is looked up in the current UI theme.
 */
import {type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Icon24ChevronLeft} from '~/shared/ui/uikit/icons'
import {useTheme} from '~/shared/ui/uikit/theme/useTheme'
import {NAVIGATION_BAR_THEME, type NavigationBarTheme} from './NAVIGATION_BAR_THEME'

interface Props {
  style?: StyleProp<ViewStyle>
  imageStyle?: StyleProp<ImageStyle>
  theme?: NavigationBarTheme
}

/**
 * LeftSlot passes its theme option on even when that is undefined. The default then applies, and
 * it is the same one NavigationBar falls back to, so the chevron fits the background.
 */
export function PlatformBackButtonImage({style, imageStyle, theme = NAVIGATION_BAR_THEME.LIGHT}: Props) {
  const {colors} = useTheme()
  return (
    <View style={[styles.box, style]}>
      <Icon24ChevronLeft color={colors[theme.accentColor]} style={imageStyle} />
    </View>
  )
}

const styles = StyleSheet.create({
  box: {width: 24, height: 24, alignItems: 'center', justifyContent: 'center'},
})
