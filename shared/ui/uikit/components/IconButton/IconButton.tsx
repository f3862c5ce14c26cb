/*
 * Wraps an icon component in a pressable square and hands it a theme colour chosen by the variant.
 */
import type {ComponentType} from 'react'
import {Pressable, type PressableProps, StyleSheet} from 'react-native'
import {useTheme} from '../../theme/useTheme'

const ICON_COLORS = {primary: 'decorMono1', secondary: 'decorMono2', inverted: 'decorMono6'} as const

export interface IconButtonProps extends Omit<PressableProps, 'children'> {
  Icon: ComponentType<{color: string}>
  variant?: keyof typeof ICON_COLORS
  size?: 's' | 'm'
}

/** A square button of one icon. A `style` takes the place of its own. */
export function IconButton({Icon, variant = 'primary', size = 'm', ...rest}: IconButtonProps) {
  const {colors} = useTheme()
  // The rest is spread last, so a host can also replace the role. A host's `style` drops the whole
  // list, `size` included, and must then bring its own measures.
  return (
    <Pressable role="button" style={[styles.button, styles[size]]} {...rest}>
      <Icon color={colors[ICON_COLORS[variant]]} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {alignItems: 'center', justifyContent: 'center'},
  s: {width: 32, height: 32},
  m: {width: 40, height: 40},
})
