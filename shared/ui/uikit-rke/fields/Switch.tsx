/*
 * Offers the kit's `Switcher` under the names `value`, `onValueChange` and `enabled`; it keeps no
 * state, treats a missing value as off and inverts `enabled` into `disabled`.
 */
import type {StyleProp, ViewStyle} from 'react-native'
import {Switcher} from '~/shared/ui/uikit/components/Switcher/Switcher'

const SWITCH_LOCATOR = 'switch'

interface Props {
  value?: boolean
  onValueChange?: (value: boolean) => void
  enabled?: boolean
  style?: StyleProp<ViewStyle>
}

export function Switch({value = false, onValueChange, enabled = true, style}: Props) {
  return (
    <Switcher
      variant="primary"
      checked={value}
      onChange={onValueChange}
      disabled={!enabled}
      style={style}
      testID={SWITCH_LOCATOR}
    />
  )
}
