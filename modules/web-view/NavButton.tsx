import {StyleSheet} from 'react-native'
import {useTheme} from '~/shared/ui/uikit'
import {Icon} from '~/shared/ui/uikit/icons'
import {NativeTouchable} from '~/shared/ui/uikit-rke'

const NAV_ACTIONS = {
  back: {icon: 'chevronLeft', label: 'Предыдущая страница'},
  forward: {icon: 'chevronRight', label: 'Следующая страница'},
} as const

const HIT_SLOP = 12

interface Props {
  type: keyof typeof NAV_ACTIONS
  isActive: boolean
  onPress(): void
}

export function NavButton({type, isActive, onPress}: Props) {
  const {colors} = useTheme()
  const {icon, label} = NAV_ACTIONS[type]
  return (
    <NativeTouchable
      disabled={!isActive}
      onPress={onPress}
      hitSlop={HIT_SLOP}
      style={styles.box}
      accessibilityRole="button"
      accessibilityLabel={label}
    >
      <Icon name={icon} size={24} color={isActive ? colors.g500 : colors.g280} />
    </NativeTouchable>
  )
}

const styles = StyleSheet.create({box: {width: 20, alignItems: 'center'}})
