import {StyleSheet, View} from 'react-native'
import {Typography} from '~/shared/ui/uikit'
import {CircleCheckbox, CircleCheckboxState, NativeTouchable} from '~/shared/ui/uikit-rke'
import type {StepDescription} from './stepDescription'

interface Props {
  items: NonNullable<StepDescription['selectItems']>
  selectedItemId?: string
  onSelectItem(id: string): void
}

/** A choice of one entry; each may be explained in several lines. */
export function SelectList({items, selectedItemId, onSelectItem}: Props) {
  return items.map(({id, text, description}) => (
    <View key={id} testID={`checkbox_${id}`} style={styles.row}>
      <CircleCheckbox
        state={id === selectedItemId ? CircleCheckboxState.SELECTED : CircleCheckboxState.NOT_SELECTED}
        onPress={() => onSelectItem(id)}
      />
      <NativeTouchable style={styles.texts} onPress={() => onSelectItem(id)}>
        <Typography font="BodyL">{text}</Typography>
        {!!description && <DescriptionList description={description} />}
      </NativeTouchable>
    </View>
  ))
}

function DescriptionList({description}: {description: string}) {
  return (
    <View style={styles.description}>
      {description.split('\n').map((line, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a line has nothing but its place.
        <Typography key={position} font="BodyMCompact" color="g450">
          {line}
        </Typography>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 12, paddingVertical: 12},
  texts: {flex: 1, paddingTop: 2},
  description: {marginTop: 4, gap: 8},
})
