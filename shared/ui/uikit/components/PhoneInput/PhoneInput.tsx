import {readTypedPhone} from '@vandro/utils'
import {useEffect, useEffectEvent} from 'react'
import type {TextInput} from 'react-native'
import {useCombinedRef} from '../../hooks/useCombinedRef'
import {useMaskedInputValue} from '../../hooks/useMaskedInputValue'
import {useTheme} from '../../theme/useTheme'
import {Input, type InputProps} from '../Input/Input'
import {CountryFlag} from './CountryFlag'
import {correctPhone, DEFAULT_COUNTRY, fillsMask, getCountryByPhone} from './countries'

export interface PhoneInputProps extends Omit<InputProps, 'onChangeText'> {
  /** The country while the digits name none. */
  defaultCountryCode?: string
  /** The text as it is shown, and its digits, made into a full number where that is possible. */
  onChangeText?: (text: string, phoneDigits?: string) => void
  /** Told at the start and after every change whether the digits fill the country's mask. */
  onMaskEndHandler?: (isComplete: boolean, text: string) => void
}

/** The country is never chosen: its flag and its mask follow from the digits. */
export function PhoneInput({
  value = '',
  defaultCountryCode = DEFAULT_COUNTRY.countryCode,
  onChangeText,
  onMaskEndHandler,
  onFocus,
  dataDetectorTypes = 'phoneNumber',
  keyboardType = 'number-pad',
  ref,
  ...inputProps
}: PhoneInputProps) {
  const {colors} = useTheme()
  const [field, setField] = useCombinedRef<TextInput>(ref)
  const countryOf = (text: string) => getCountryByPhone(text, defaultCountryCode)
  const country = countryOf(value)

  const reportCompleteness = (text: string) => onMaskEndHandler?.(fillsMask(text, countryOf(text).mask), text)
  const reportFirstValue = useEffectEvent(() => reportCompleteness(value))
  useEffect(() => {
    reportFirstValue()
  }, [])

  function reportChange(text: string, digits?: string) {
    onChangeText?.(text, digits && correctPhone(digits, countryOf(text).phoneCode))
    reportCompleteness(text)
  }
  const [maskedValue, handleTyping] = useMaskedInputValue(field, value, country.mask, reportChange, {
    maskForTyped: text => countryOf(text).mask,
  })

  return (
    <Input
      leading={<CountryFlag countryCode={country.countryCode} />}
      placeholder={country.placeholder}
      selectionColor={colors.decorBrand}
      {...inputProps}
      ref={setField}
      value={maskedValue}
      onChangeText={text => handleTyping(readTypedPhone(maskedValue, text))}
      onFocus={event => {
        if (!value) reportChange(country.phoneCode)
        onFocus?.(event)
      }}
      dataDetectorTypes={dataDetectorTypes}
      keyboardType={keyboardType}
    />
  )
}

PhoneInput.displayName = 'PhoneInput'
