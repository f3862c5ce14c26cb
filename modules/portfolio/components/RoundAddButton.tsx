// No screen reaches this.
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'
import {Icon24Plus} from '~/shared/ui/uikit/icons'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'

interface Props {
  /**
   * Both sides of the button. Half of it is the radius, so 36 gives 18 and a full circle; the plus
   * isn't scaled with it.
   */
  size: number
  onPress(): void
  style?: StyleProp<ViewStyle>
}

/**
 * `style` comes last and would win over the computed size, so use it for placing.
 */
export function RoundAddButton({size, onPress, style}: Props) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Добавить"
      style={[styles.button, {width: size, height: size, borderRadius: size / 2}, style]}
      onPress={onPress}
    >
      <Icon24Plus color={COLORS.g100} />
    </TouchableOpacity>
  )
}

/**
 * Takes no `style`, so its parent has to place it.
 */
export const AddServiceButton = ({onPress}: Pick<Props, 'onPress'>) => (
  <RoundAddButton size={36} onPress={onPress} />
)

const styles = StyleSheet.create({
  button: {alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.g500},
})
