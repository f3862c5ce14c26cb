import {Pressable, type PressableProps} from 'react-native'
import {LegacyIcon} from '../../LegacyIcon/LegacyIcon'

interface HeaderButtonProps extends PressableProps {
  iconName: 'chevronLeft' | 'chevronUp' | 'dotsHorizontal'
}

export function HeaderButton({iconName, ...pressableProps}: HeaderButtonProps) {
  return (
    <Pressable role="button" hitSlop={8} {...pressableProps}>
      <LegacyIcon iconName={iconName} size={24} color="textInvertedPrimary" />
    </Pressable>
  )
}
