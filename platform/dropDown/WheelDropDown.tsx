import {Picker} from '@react-native-picker/picker'
import {useState} from 'react'
import {Pressable, StyleSheet, Text, View} from 'react-native'
import {Window} from '../window'
import type {DropDown} from './contract'

/** An iPhone: a wheel at the bottom of the screen. */
export const WheelDropDown: DropDown = ({options, selected, onChange, testID, children}) => {
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)

  /** The wheel stands on its first option when none is chosen, and tells only of those to which it is turned. */
  function confirm() {
    const [first] = options
    if (first && !options.some(({value}) => value === selected)) onChange(first.value)
    close()
  }

  return (
    <>
      <Pressable testID={testID} onPress={() => setOpen(true)}>
        <View pointerEvents="none">{children}</View>
      </Pressable>
      <Window transparent animationType="slide" visible={isOpen} onRequestClose={close}>
        <Pressable style={styles.rest} onPress={close} />
        <View style={styles.sheet}>
          <Text style={styles.done} onPress={confirm}>
            Готово
          </Text>
          <Picker selectedValue={selected} onValueChange={onChange}>
            {options.map(({label, value}) => (
              <Picker.Item key={value} label={label} value={value} />
            ))}
          </Picker>
        </View>
      </Window>
    </>
  )
}

const styles = StyleSheet.create({
  rest: {flex: 1},
  // Below the wheel lies the phone's own bar.
  sheet: {paddingBottom: 34, backgroundColor: '#F2F2F7'},
  done: {alignSelf: 'flex-end', padding: 16, fontSize: 17, fontWeight: '600', color: '#007AFF'},
})
