import type {Ref} from 'react'
import {Text, View} from 'react-native'
import {type FieldProps, getFieldHeight, useFieldLook} from './field'

interface Props extends FieldProps {
  maxNumberOfLines?: number
}

/** Looks like a field and takes no text: for an input that opens a picker. */
export function FakeInputField(props: Props) {
  const {size = 'base', value, placeholder, invalid, multiline, numberOfLines = 1} = props
  const {padding, text, oneLine, lineHeight, placeholderColor} = useFieldLook(props)
  const height = multiline ? {minHeight: getFieldHeight(size, numberOfLines)} : oneLine
  return (
    <View
      ref={props.ref as Ref<View>}
      style={[padding, height]}
      // Tests know the red look by it.
      aria-label={invalid ? 'FakeInputInvalid' : undefined}
    >
      <Text
        testID={props.testID}
        numberOfLines={props.maxNumberOfLines}
        style={[text, {lineHeight}, !value && {color: placeholderColor}, props.style]}
      >
        {value || placeholder}
      </Text>
    </View>
  )
}

FakeInputField.displayName = 'FakeInputField'
