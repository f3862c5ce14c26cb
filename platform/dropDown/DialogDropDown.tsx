import {Picker} from '@react-native-picker/picker'
import {StyleSheet, View} from 'react-native'
import type {DropDown} from './contract'

/** Android: the system's own field lies unseen over the children and opens its dialog at a tap. */
export const DialogDropDown: DropDown = ({options, selected, onChange, testID, children}) => (
  <View testID={testID}>
    {children}
    <Picker
      mode="dialog"
      selectedValue={selected}
      onValueChange={onChange}
      style={[StyleSheet.absoluteFill, styles.unseen]}
    >
      {options.map(({label, value}) => (
        <Picker.Item key={value} label={label} value={value} />
      ))}
    </Picker>
  </View>
)

const styles = StyleSheet.create({unseen: {opacity: 0}})
