import {Pressable, StyleSheet, View} from 'react-native'
import {Checkbox, Image, TOKENS, Typography} from '~/shared/ui/uikit'
import type {ElementProps} from '../../body/formContext'
import {getElementKey} from '../../values/elementTree'
import {useTick} from './markedRows'

export function CheckboxImageGroup({element}: ElementProps) {
  return (
    <View style={styles.grid}>
      {element.elements?.map((item, index) => (
        <CheckImageItemForm key={getElementKey(item, index)} element={item} />
      ))}
    </View>
  )
}

function CheckImageItemForm({element}: ElementProps) {
  const {checked, onChange} = useTick(element)
  return (
    <View style={styles.cell}>
      <CheckImageItemView element={element} showCheckbox={checked} onPress={onChange} />
    </View>
  )
}

export function CheckImageItemView({
  element: {label, icon, backgroundColor},
  showCheckbox,
  onPress,
}: ElementProps<'CheckImageItem'> & {showCheckbox?: boolean}) {
  return (
    <Pressable
      role={showCheckbox === undefined ? 'button' : 'checkbox'}
      aria-checked={showCheckbox}
      aria-label={label ?? undefined}
      style={styles.tile}
      onPress={onPress}
    >
      <View style={[styles.box, {backgroundColor: backgroundColor || TOKENS.colors.success100}]}>
        <Image source={{uri: icon ?? undefined}} style={styles.box} />
        {showCheckbox && (
          <View aria-hidden style={styles.mark}>
            <Checkbox variant="primary" checked />
          </View>
        )}
      </View>
      {!!label && (
        <Typography font="BodyL" color="g500" style={styles.label}>
          {label}
        </Typography>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  grid: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 30, marginTop: 40, marginHorizontal: -8},
  cell: {width: '50%', paddingHorizontal: 8},
  tile: {alignItems: 'center', gap: 12},
  box: {width: 96, height: 96, borderRadius: 24},
  mark: {position: 'absolute', right: -4, bottom: -4, pointerEvents: 'none'},
  label: {textAlign: 'center'},
})
