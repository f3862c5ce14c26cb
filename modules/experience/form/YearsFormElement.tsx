/*
 * Draws the year part of a record form: one input for a single year, two for a range, and for a
 * range a toggle that takes the second input away. Both components here subscribe to the same
 * field through `useField`, so the typed years, the toggle and the errors of the last save attempt
 * come from one shared state. Edits go back as functions of the current value, which keeps the
 * other parts of the years intact.
 */
import {digitsOnly} from '@vandro/utils'
import {useEffect, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {GlobalStyles, INDENTS, Input, type InputHandle, Text} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {TOGGLE_ROW_OIO_LOCATOR, YEAR_INPUT_END_LOCATOR, YEAR_INPUT_START_LOCATOR} from '../locators'
import {type SectionElements, YearsType, type YearsValue} from '../records/OioRecord'
import {Label, ToggleRow} from './formParts'
import {ErrorMessages} from './RecordSchema'
import {type Field, useField} from './recordForm'

interface Props {
  field: Field<YearsValue>
  years: SectionElements['years']
  onFocus(): void
}

export function YearsFormElement({field, years, onFocus}: Props) {
  const {value, errors, change} = useField(field)
  const isRange = years.type === YearsType.RANGE
  // Turning the toggle on hides the end input but leaves a year typed there in the value, because
  // the toggle's change replaces nothing but `toggle`.
  const hasEnd = isRange && !value.toggle
  // With two inputs, a red placeholder says by itself that a year is missing.
  const message = [errors?.start, errors?.end].find(
    text => text && !(hasEnd && text === ErrorMessages.required),
  )

  // At most one message shows, the start's before the end's. With two inputs, a start that is
  // `required` and an end with another fault give the end's text; two `required` faults give no
  // text.
  return (
    <View>
      <Label>{years.label}</Label>
      <View style={styles.row}>
        <YearInput
          field={field}
          part="start"
          placeholder={hasEnd ? 'с' : undefined}
          testID={YEAR_INPUT_START_LOCATOR}
          onFocus={onFocus}
        />
        {hasEnd && (
          <YearInput
            field={field}
            part="end"
            placeholder="до"
            testID={YEAR_INPUT_END_LOCATOR}
            onFocus={onFocus}
          />
        )}
      </View>
      {!!message && (
        <Text small13 textColor={COLORS.error500} style={styles.message}>
          {message}
        </Text>
      )}
      {isRange && (
        <ToggleRow
          testID={TOGGLE_ROW_OIO_LOCATOR}
          label={years.toggleLabel}
          value={value.toggle}
          onChange={toggle => change(current => ({...current, toggle}))}
        />
      )}
    </View>
  )
}

interface YearInputProps extends Omit<Props, 'years'> {
  /**
   * Serves as the key both in the value and in the errors.
   */
  part: 'start' | 'end'
  placeholder?: string
  testID: string
}

function YearInput({field, part, placeholder, testID, onFocus}: YearInputProps) {
  const {value, errors, change} = useField(field)
  const handle = useRef<InputHandle>(null)
  const isWrong = !!errors?.[part]

  // The specialist sees the field that has the focus, and may be typing in it.
  useEffect(() => {
    // A new `errors` object runs this again even when its texts are the same. A change in the
    // field clears the errors, and the effect then does nothing.
    if (errors?.[part] && !handle.current?.getInputIsFocused()) handle.current?.shake()
  }, [errors, part])

  return (
    <View style={GlobalStyles.flex1}>
      <Input
        ref={handle}
        testID={testID}
        value={String(value[part] ?? '')}
        keyboardType="numeric"
        maxLength={4}
        textFormatter={digitsOnly}
        placeholder={placeholder}
        placeholderTextColor={isWrong ? COLORS.error500 : undefined}
        textStyle={isWrong && styles.wrong}
        onFocus={onFocus}
        onChange={year => change(current => ({...current, [part]: year}))}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: INDENTS.NEW_PADDING_HALVED},
  wrong: {color: COLORS.error500},
  message: {marginTop: INDENTS.NEW_PADDING_HALVED, marginHorizontal: INDENTS.NEW_SMALL_PADDING},
})
