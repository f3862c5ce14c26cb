import {Picker} from '@react-native-picker/picker'
import {useState} from 'react'
import {Modal, Pressable, StyleSheet, Text, View} from 'react-native'
import type {DropDown} from './contract'

/** An iPhone: a wheel at the bottom of the screen. */
export const WheelDropDown: DropDown = ({options, selected, onChange, testID, children}) => {
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)
  return (
    <>
      <Pressable testID={testID} onPress={() => setOpen(true)}>
        <View pointerEvents="none">{children}</View>
      </Pressable>
      <Modal transparent animationType="slide" visible={isOpen} onRequestClose={close}>
        <Pressable style={styles.rest} onPress={close} />
        <View style={styles.sheet}>
          <Text style={styles.done} onPress={close}>
            Готово
          </Text>
          <Picker selectedValue={selected} onValueChange={onChange}>
            {options.map(({label, value}) => (
              <Picker.Item key={value} label={label} value={value} />
            ))}
          </Picker>
        </View>
      </Modal>
    </>
  )
}

const styles = StyleSheet.create({
  rest: {flex: 1},
  sheet: {paddingBottom: 34, backgroundColor: '#F2F2F7'},
  done: {alignSelf: 'flex-end', padding: 16, fontSize: 17, fontWeight: '600', color: '#007AFF'},
})
