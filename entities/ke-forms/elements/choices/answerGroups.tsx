import {StyleSheet, View} from 'react-native'
import {type ElementProps, useKeForm} from '../../body/formContext'
import type {ElementOf, KEFormBaseElement} from '../../protocol/elementRecords'
import {type KEFormAction, SUBMIT_ACTION} from '../../protocol/formRecords'
import {useField} from '../../state/useField'
import {getElementKey} from '../../values/elementTree'
import {Button} from '../display/actions'
import {CheckImageItemView} from './imageTiles'

/** An answer that acts at once. Nothing is sent for the group before one is tapped. */
function useAnswer(group: KEFormBaseElement) {
  const {handleAction} = useKeForm()
  const {setValue} = useField(group, null)
  return ({id}: KEFormBaseElement, action?: KEFormAction | null) => {
    setValue(id ?? '')
    void handleAction(action ?? SUBMIT_ACTION)
  }
}

export function RadioButtonGroup({element}: ElementProps) {
  const answer = useAnswer(element)
  return element.elements?.map((item: ElementOf<'Button'>, index) => (
    <Button key={getElementKey(item, index)} element={item} onChoose={() => answer(item, item.action)} />
  ))
}

export function RadioImageGroup({element}: ElementProps) {
  const answer = useAnswer(element)
  return (
    <View style={styles.tiles}>
      {element.elements?.map((item, index) => (
        <CheckImageItemView key={getElementKey(item, index)} element={item} onPress={() => answer(item)} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  tiles: {flexDirection: 'row', justifyContent: 'space-between', marginVertical: 24, paddingHorizontal: 40},
})
