/*
 * Draws the control at the end of a block's header: a switch for a toggle that has a value,
 * otherwise a button with an icon. It holds no state, so the value shown is the caller's.
 */
import {StyleSheet} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'
import {Switch} from '~/shared/ui/uikit-rke/fields/Switch'
import {Icon16ChevronRight, Icon16Pencil, Icon16Plus} from '../icons'
import {TOKENS} from '../tokens/TOKENS'

export type HeaderControlType = 'add' | 'chevron' | 'toggle' | 'edit'

interface Props {
  buttonType: HeaderControlType
  toggleValue?: boolean
  onPress(): void
}

export function HeaderControl({buttonType, toggleValue, onPress}: Props) {
  // Compared with `undefined`, not by truthiness: a toggle that is off must still be a switch.
  if (buttonType === 'toggle' && toggleValue !== undefined) {
    return <Switch value={toggleValue} onValueChange={onPress} />
  }
  return (
    <TouchableOpacity style={styles.button} onPress={onPress}>
      {drawPicture(buttonType)}
    </TouchableOpacity>
  )
}

/**
 * The last return serves both `edit` and a toggle without a value.
 */
function drawPicture(buttonType: HeaderControlType) {
  if (buttonType === 'add') return <Icon16Plus color="black" />
  if (buttonType === 'chevron') return <Icon16ChevronRight color={TOKENS.colors.g500} />
  return <Icon16Pencil color="black" />
}

const styles = StyleSheet.create({button: {padding: 8, borderRadius: 8}})
