/*
 * Draws a row with a title, a text and a switch. The row and its switch are pressed separately:
 * the switch reports its new value, the row only that it was pressed. A locked row turns its text
 * to another colour and lets presses pass through the switch to the row, which is how the owner
 * can still react to them.
 */
import {IS_IOS} from '@vandro/utils-rn'
import {Pressable, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {INDENTS, Switch, Text} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {rowStyles} from './rowStyles'

const SWITCH_ITEM_LOCATOR = 'switch_item'

interface Props {
  title?: string
  text?: string
  /**
   * The row keeps no state of its own. The owner has to pass the new value back here after
   * onValueChanged, or refuse the change by leaving it as it was.
   */
  checked: boolean
  onValueChanged(checked: boolean): void
  /**
   * Counts as true when left out.
   */
  enabled?: boolean
  /** Also called for a locked row. */
  onContainerPressed?: () => void
  containerStyle?: StyleProp<ViewStyle>
}

export function SwitchItem(props: Props) {
  const {title, text, enabled = true} = props
  const color = {color: enabled ? COLORS.g500 : COLORS.g450}
  return (
    <Pressable
      testID={SWITCH_ITEM_LOCATOR}
      // As one element, the row would hide its switch from a screen reader.
      accessible={false}
      tabIndex={-1}
      style={[rowStyles.container, styles.row, props.containerStyle]}
      onPress={props.onContainerPressed}
    >
      <View style={rowStyles.wholeViewContainer}>
        {!!title && (
          <View style={[rowStyles.headerContainer, styles.title]}>
            <Text style={[rowStyles.title, color]}>{title}</Text>
          </View>
        )}
        {!!text && <Text style={[rowStyles.text, color]}>{text}</Text>}
      </View>
      <View style={[rowStyles.switch, !enabled && styles.locked]}>
        <Switch value={props.checked} enabled={enabled} onValueChange={props.onValueChanged} />
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {paddingRight: INDENTS.SMALL_PADDING},
  title: {marginTop: IS_IOS ? 4 : 2},
  // A press on a locked switch belongs to the row.
  locked: {pointerEvents: 'none'},
})
