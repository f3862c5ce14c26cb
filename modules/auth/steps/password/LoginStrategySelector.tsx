/*
 * Signs in with a login and a password instead of a phone number. Both fields live in local state
 * until the button hands them to the widget's password strategy, and the errors that come back go
 * to useErrorManager. While a start is loading, the fields and the button are disabled, so that
 * what was sent can't be edited or sent again meanwhile.
 */
import {useState} from 'react'
import type {StrategySelectorProps} from '~/libs/auth-widget'
import {Button, createStyleSheet, Input, useStyleSheet} from '~/shared/ui/uikit'
import {ButtonsContainer} from '../../layout/ButtonsContainer'
import {StepContent} from '../../layout/StepContent'
import {Title} from '../../layout/Title'
import {getSiteId} from '../phone/prepareInitialState'
import {useErrorManager} from '../useErrorManager'

export function LoginStrategySelector({startStrategy, isLoading, errors}: StrategySelectorProps) {
  const styles = useStyleSheet(styleSheet)
  const [login, setLogin] = useState('')
  const [password, setPassword] = useState('')

  useErrorManager(errors)

  const start = () =>
    startStrategy({
      type: 'password',
      initialState: {implementer: {passwordCredentials: {login, password}, siteId: String(getSiteId())}},
    })

  // Capital letters and corrections put in by the keyboard would spoil a login. Without "as const"
  // the type of 'none' would widen to string, which the input's prop may not take.
  const inputProps = {
    disabled: isLoading,
    autoCapitalize: 'none',
    autoCorrect: false,
    style: styles.input,
  } as const
  return (
    <>
      <StepContent>
        <Title text="Вход по логину и паролю" />
        <Input {...inputProps} placeholder="Логин" value={login} onChangeText={setLogin} />
        <Input
          {...inputProps}
          placeholder="Пароль"
          value={password}
          onChangeText={setPassword}
          secureTextEntry
        />
      </StepContent>
      <ButtonsContainer>
        <Button
          variant="primaryDark"
          disabled={!login || !password || isLoading}
          loading={isLoading}
          onPress={start}
        >
          Продолжить
        </Button>
      </ButtonsContainer>
    </>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({input: {marginBottom: theme.spaces[3]}}))
