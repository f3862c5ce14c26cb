import {digitsOnly} from '@vandro/utils'
import {useEffect, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {INDENTS, Input, type InputHandle, type InputProps, Text} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {NAME_OIO_INPUT_LOCATOR} from '../locators'
import {OioInputType, type SectionElements} from '../records/OioRecord'
import {Label} from './formParts'
import {INN_LENGTH} from './RecordSchema'
import {type Field, useField} from './recordForm'

const INN_INPUT: InputProps = {maxLength: INN_LENGTH, keyboardType: 'numeric', textFormatter: digitsOnly}
const TEXT_INPUT: InputProps = {maxLength: 255, keyboardType: 'default', multiline: true, largeMode: true}

interface Props {
  field: Field<string>
  input: SectionElements['input']
  onFocus(): void
}

export function InputFormElement({field, input, onFocus}: Props) {
  const {value, errors, change} = useField(field)
  const handle = useRef<InputHandle>(null)
  const error = errors?.inputValue

  useEffect(() => {
    if (errors?.inputValue) handle.current?.showEmptyInputError()
  }, [errors])

  return (
    <View>
      <Label>{input.label}</Label>
      {!!input.description && <Text style={styles.description}>{input.description}</Text>}
      <Input
        {...(input.type === OioInputType.INN ? INN_INPUT : TEXT_INPUT)}
        ref={handle}
        testID={NAME_OIO_INPUT_LOCATOR}
        value={value}
        placeholder={input.placeholder}
        placeholderTextColor={error && COLORS.error500}
        errorMessage={value ? error : undefined}
        onFocus={onFocus}
        onChange={text => change(() => text)}
      />
    </View>
  )
}

const styles = StyleSheet.create({description: {marginBottom: INDENTS.NEW_SMALL_PADDING}})
