import {IS_IOS} from '@vandro/utils-rn'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {Blur} from '~/platform/blur'

const TINTS = {dark: 'dark', light: 'light', xlight: 'extraLight'} as const

/** Not a radius: less than the full intensity thins out the tint too, and a dark blur turns grey. */
const INTENSITY = 100

interface Props {
  style?: StyleProp<ViewStyle>
  /** Any other looks like "xlight". */
  blurType?: keyof typeof TINTS
}

/** Frosted glass over the whole of its parent. */
export function BlurIOS({style, blurType = 'xlight'}: Props) {
  if (!IS_IOS) return null
  return (
    <Blur
      tint={TINTS[blurType] ?? TINTS.xlight}
      intensity={INTENSITY}
      style={[StyleSheet.absoluteFill, styles.clipped, style]}
    />
  )
}

const styles = StyleSheet.create({clipped: {overflow: 'hidden'}})
