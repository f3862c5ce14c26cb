/*
 * Draws a white-space-free icon button; the caller's properties, `ref` included, are spread last
 * and so can replace the role and the enlarged press area.
 */
import type {Ref} from 'react'
import {Pressable, type PressableProps, type View} from 'react-native'
import {LegacyIcon} from '../../LegacyIcon/LegacyIcon'

interface HeaderButtonProps extends PressableProps {
  ref?: Ref<View>
  iconName: 'chevronLeft' | 'chevronUp' | 'dotsHorizontal'
}

export function HeaderButton({iconName, ...pressableProps}: HeaderButtonProps) {
  return (
    <Pressable role="button" hitSlop={8} {...pressableProps}>
      <LegacyIcon iconName={iconName} size={24} color="textInvertedPrimary" />
    </Pressable>
  )
}
