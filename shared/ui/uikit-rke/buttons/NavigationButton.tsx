/*
 * Puts a link-styled label inside a touchable, which takes the press in place of the text itself.
 */
import {StyleSheet} from 'react-native'
import {INDENTS} from '../styles/INDENTS'
import {Text} from '../text/Text'
import {NativeTouchable} from '../touchables/NativeTouchable'

interface Props {
  label: string
  bold?: boolean
  onPress?: () => void
}

export function NavigationButton({label, bold, onPress}: Props) {
  return (
    <NativeTouchable style={styles.container} onPress={onPress}>
      <Text link bold={bold}>
        {label}
      </Text>
    </NativeTouchable>
  )
}

const styles = StyleSheet.create({container: {marginHorizontal: INDENTS.NEW_SMALL_PADDING}})
