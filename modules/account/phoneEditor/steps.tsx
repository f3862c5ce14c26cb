/*
 * Draws the two steps of a phone change in which no code is typed: the notice before the first
 * code, and the field for the new number. Neither sends anything itself; a press of the button
 * they share goes to the caller.
 */
import {formatTypedPhone, obscurePhone} from '@vandro/utils'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {GlobalStyles, NativeButton} from '~/shared/ui/uikit-rke'
import {LostAccessLink, StepColumn, StepField} from '../smsPin/parts'

/** Says where the first code will go. */
export function PinInfo({phone, onSubmit}: {phone: string; onSubmit(): void}) {
  return (
    <View style={GlobalStyles.flex1}>
      <StepColumn
        text={`Чтобы изменить номер телефона, нужно будет ввести код подтверждения.\nПришлём его на: ${obscurePhone(phone)}`}
      >
        <LostAccessLink page={{current_page: 'change_phone_old'}} />
      </StepColumn>
      <ContinueButton onPress={onSubmit} />
    </View>
  )
}

interface InputPhoneProps {
  isSmsPinRequesting: boolean
  errorMessage?: string | null
  /** Whatever the field holds: the server decides whether that is a number. */
  onSubmit(phone: string): void
}

/**
 * A refusal leaves the typed number in the field, so it can be corrected under the error. The
 * number leaves this component only with a press of the button.
 */
export function InputPhoneScreen({isSmsPinRequesting, errorMessage, onSubmit}: InputPhoneProps) {
  const [phone, setPhone] = useState('')
  return (
    <View style={GlobalStyles.flex1}>
      <StepColumn title="Введите новый номер" text="На этот номер отправим код подтверждения.">
        <StepField
          testID="new_phone_input"
          keyboardType="phone-pad"
          placeholder="+7"
          textFormatter={formatTypedPhone}
          value={phone}
          error={errorMessage}
          onChange={setPhone}
        />
      </StepColumn>
      <ContinueButton isLoading={isSmsPinRequesting} onPress={() => onSubmit(phone)} />
    </View>
  )
}

/**
 * Calls onPress without arguments, so a move of the flow that is handed over as it is, like
 * requestVerifyCode, gets nothing that the button may pass along.
 */
function ContinueButton({isLoading, onPress}: {isLoading?: boolean; onPress(): void}) {
  return (
    <View style={styles.bottom}>
      <NativeButton
        stretch
        testID="phone_editor_continue"
        text="Продолжить"
        isLoading={isLoading}
        onPress={() => onPress()}
      />
    </View>
  )
}

const styles = StyleSheet.create({bottom: {padding: 16}})
