import {useMount} from '@vandro/hooks'
import {StyleSheet, View} from 'react-native'
import {ChildElement, ElementList, type ElementProps} from '../../body/formContext'
import {usePlace, useVisibleElements} from '../../state/stepContext'
import {flattenElements, getElementKey} from '../../values/elementTree'
import {getElementValue} from '../../values/nodes'

/** A hidden child gives its share to the others, and loses its value. */
export function RowGroup({element, onPress}: ElementProps<'RowGroup'>) {
  const children = useVisibleElements(element.elements ?? [])
  const fitsContent = element.layoutMode === 'FIT_CONTENT'
  return (
    <View style={styles.row}>
      {children.map((child, index) => (
        <View
          key={getElementKey(child, index)}
          style={(!fitsContent || child.type === 'Text') && styles.share}
        >
          <ChildElement element={child} withMargin={false} onPress={onPress} />
        </View>
      ))}
    </View>
  )
}

/** Hides elements by the values of others. Later changes count only from its direct children. */
export function Wrapper({element: {elements, conditionForHiding}}: ElementProps<'Wrapper'>) {
  const {step, fields} = usePlace()

  useMount(() => {
    for (const {id, value} of flattenElements(elements)) {
      const decides = conditionForHiding?.some(({toggleId}) => toggleId === id)
      // In a sheet that is opened again, the field is newer than the record.
      const node = fields.getNode(id ?? '') ?? value
      if (decides && node) step.updateElementVisibility(conditionForHiding, id, getElementValue(node))
    }
  })

  return <ElementList elements={elements} conditionForHiding={conditionForHiding} />
}

const styles = StyleSheet.create({
  row: {width: '100%', flexDirection: 'row', alignItems: 'center', gap: 16},
  share: {flex: 1},
})
