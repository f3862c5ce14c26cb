/*
 * Draws the one-line text field and lays the unit over it, except while the placeholder is seen in
 * the same place.
 */
import {TextInput, View} from 'react-native'
import {type FieldProps, useFieldLook} from './field'
import {InputUnit} from './InputUnit'

interface Props extends FieldProps {
  unit?: string
}

export function SinglelineInputField({
  size = 'base',
  invalid,
  disabled,
  hasBottomSibling,
  unit,
  style,
  testID = 'single_input_text',
  ...props
}: Props) {
  const {bare, padding, text, oneLine, placeholderColor} = useFieldLook({size, invalid, hasBottomSibling})
  // The row passes no placeholder while the focus hides it, so an empty field shows its unit once
  // it is focused. With "Цена" and no value this is true; with "5" it is false.
  const showsPlaceholder = !!props.placeholder && !props.value
  return (
    <View>
      <TextInput
        {...props}
        testID={testID}
        editable={!disabled}
        placeholderTextColor={placeholderColor}
        style={[bare, padding, text, oneLine, style]}
      />
      {!!unit && !showsPlaceholder && (
        <InputUnit unit={unit} value={props.value} size={size} invalid={invalid} />
      )}
    </View>
  )
}

SinglelineInputField.displayName = 'Singleline'
