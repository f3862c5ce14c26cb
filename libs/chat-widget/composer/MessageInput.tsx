/*
 * Lays out the text field with an element before and after it, each inside the field's frame or
 * beside it. A falsy element gets no wrapper, so no margin is left where a button is hidden.
 */
import {StyleSheet, View} from 'react-native'
import {textField} from '~/platform/textField'
import {Input, type InputProps} from '~/shared/ui/uikit'
import {MESSAGE_INPUT_LOCATOR} from '../testIds'

interface Props extends InputProps {
  /** Whether the element stands inside the field's frame, or beside it. */
  insetLeading: boolean
  insetTrailing: boolean
}

/**
 * The order of the props matters: a caller can replace size or testID, but a style passed in is
 * overridden by the one here.
 */
export function MessageInput({leading, trailing, insetLeading, insetTrailing, ...inputProps}: Props) {
  return (
    <View {...textField.keepsFocus} style={styles.row}>
      {!!leading && !insetLeading && <View style={styles.leading}>{leading}</View>}
      <Input
        size="small"
        multiline
        keepPlaceholderOnFocus
        testID={MESSAGE_INPUT_LOCATOR}
        {...inputProps}
        leading={insetLeading && leading ? <View style={styles.inset}>{leading}</View> : undefined}
        trailing={insetTrailing && trailing ? <View style={styles.inset}>{trailing}</View> : undefined}
        style={styles.input}
      />
      {!!trailing && !insetTrailing && <View style={styles.trailing}>{trailing}</View>}
    </View>
  )
}

/**
 * As the field grows, flex-end keeps the outer buttons at its bottom edge, and inset does the same
 * within the frame.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'flex-end', paddingVertical: 8, paddingHorizontal: 12},
  input: {flex: 1},
  leading: {marginLeft: 8, marginRight: 16},
  trailing: {marginLeft: 8},
  inset: {flexGrow: 1, justifyContent: 'flex-end'},
})
