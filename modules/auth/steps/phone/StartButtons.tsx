/*
 * Offers the ways to start a login from the phone step: a main button for the phone and, where the
 * number allows it, a second one for the operator's own login. It keeps no state: StrategySelector
 * tells it what is loading and what was chosen last, and gets each press back through onChoose.
 */
import {NBSP} from '@vandro/utils'
import {StyleSheet} from 'react-native'
import {Button, Typography, useTheme} from '~/shared/ui/uikit'
import {ButtonsContainer} from '../../layout/ButtonsContainer'
import {MtsIdSign} from './MtsIdSign'

const AUTH_PHONE_GET_SMS_BUTTON_LOCATOR = 'auth_phone_get_sms_button'

export type PhoneStrategy = 'phone' | 'mtsId'

interface Props {
  /**
   * StrategySelector derives it from the lack of offered strategies, not from the number itself.
   */
  isWaitingForNumber: boolean
  isLoading: boolean
  hasMtsId: boolean
  /** Its button shows the spinner. */
  lastChosen?: PhoneStrategy
  onChoose(strategy: PhoneStrategy): void
}

export function StartButtons({isWaitingForNumber, isLoading, hasMtsId, lastChosen, onChoose}: Props) {
  const {colors} = useTheme()
  // Before any strategies are offered, loading can't come from a press on this button, which is
  // disabled, yet it still shows the spinner. Afterwards it spins only if it was chosen last: with
  // 'mtsId' the other button does.
  const isMainBusy = isLoading && (isWaitingForNumber || lastChosen === 'phone')
  return (
    <ButtonsContainer>
      <Button
        testID={AUTH_PHONE_GET_SMS_BUTTON_LOCATOR}
        variant="primaryDark"
        disabled={isWaitingForNumber || isLoading}
        loading={isMainBusy}
        onPress={() => onChoose('phone')}
      >
        {isWaitingForNumber || isMainBusy ? 'Продолжить' : `Войти по${NBSP}сим-пушу или СМС`}
      </Button>
      {hasMtsId && (
        <>
          <Button
            aria-label="Войти через МТС ID"
            variant="secondary"
            disabled={isLoading}
            loading={isLoading && lastChosen === 'mtsId'}
            onPress={() => onChoose('mtsId')}
          >
            <MtsIdSign color={colors.g500} />
          </Button>
          <Typography font="BodyM" color="g450" style={styles.caption}>
            Работает для всех операторов связи
          </Typography>
        </>
      )}
    </ButtonsContainer>
  )
}

const styles = StyleSheet.create({caption: {textAlign: 'center'}})
