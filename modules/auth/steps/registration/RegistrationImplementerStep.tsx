/*
 * Collects the names of a new user, with a company name where the user is not a private
 * specialist, and submits them once the terms are accepted. The texts, the switch and the
 * agreement are local state, while useMarkedFields keeps which fields look wrong. Marks come from
 * the gateway's errors or from a submit without the agreement, and touching a field removes its
 * mark. Errors reach the toast of useErrorManager only when none of them names a field.
 */
import {NBSP} from '@vandro/utils'
import {useEffect, useState} from 'react'
import {View} from 'react-native'
import type {RegistrationImplementerStepProps} from '~/libs/auth-widget'
import {keyboard} from '~/platform/keyboard'
import {Button, createStyleSheet, InputGroup, Switcher, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {AuthAnalytics} from '../../AuthAnalytics'
import {ButtonsContainer} from '../../layout/ButtonsContainer'
import {Headline} from '../../layout/Headline'
import {StepContent} from '../../layout/StepContent'
import {useAuthTypeState} from '../../useAuthTypeState'
import {useErrorManager} from '../useErrorManager'
import {ShakingInput} from './ShakingInput'
import {TermsOfUseAgree} from './TermsOfUseAgree'
import {AGREEMENT, useMarkedFields} from './useMarkedFields'

/**
 * The keys do three jobs: they index `texts`, name the values in the submitted data, and are
 * matched with the `param` of an error. A renamed key would no longer find its errors.
 */
const FIELDS = {
  shortname: {testID: 'clbName_input', placeholder: 'Укажите название компании'},
  lastname: {testID: 'lastName_input', placeholder: 'Фамилия'},
  name: {testID: 'name_input', placeholder: 'Имя'},
  patronymic: {testID: 'patronymic_input', placeholder: 'Отчество'},
}
/**
 * The company name is not among them, as it has a complaint of its own.
 */
const NAME_FIELDS = ['lastname', 'name', 'patronymic']

/** Red also under a field that is right itself: the last of the names speaks for all three. */
const COMPLAINT = (
  <Typography font="inherit" color="errorText">
    Введите данные
  </Typography>
)

/** Checks only the agreement: the gateway names the fields that are wrong. */
export function RegistrationImplementerStep({onSubmit, isLoading, errors}: RegistrationImplementerStepProps) {
  const styles = useStyleSheet(styleSheet)
  // The company name stays here while its input is hidden, so it is back when the switch is turned
  // again.
  const [texts, setTexts] = useState({shortname: '', lastname: '', name: '', patronymic: ''})
  const [isPrivate, setPrivate] = useState(true)
  const [isAgreed, setAgreed] = useState(false)
  const {isMarked, markOnly, unmark} = useMarkedFields(errors)
  const {authType} = useAuthTypeState()
  // Where no field can show what is wrong, as after a lost connection, a toast does.
  const hasNoField = errors.every(({param}) => !param)
  // For an empty `errors` the check above gives true as well, but useErrorManager returns early
  // then, so no toast appears.
  useErrorManager(errors, hasNoField)

  // Reported on mount, and again should the way in change while the step is open.
  useEffect(() => {
    AuthAnalytics.RegistrationStart('0', authType)
  }, [authType])

  // Builds the props that all the inputs share from the current texts and marks. `disabled` keeps
  // the texts from changing while they are being sent.
  const input = (field: keyof typeof FIELDS) => ({
    ...FIELDS[field],
    label: FIELDS[field].placeholder,
    value: texts[field],
    disabled: isLoading,
    invalid: isMarked(field),
    onChangeText(text: string) {
      // Merges into the latest texts, not those of this render, so two fields filled in one go
      // don't undo each other.
      setTexts(others => ({...others, [field]: text}))
      unmark(field)
    },
  })
  // If only `lastname` is marked, that input alone is invalid, but the text still appears under
  // `patronymic`. With no mark in the list the result is false.
  const complaint = (fields: string[]) => fields.some(isMarked) && COMPLAINT

  // Either value removes the mark, so the red goes with the first touch.
  function agree(value: boolean) {
    setAgreed(value)
    unmark(AGREEMENT)
  }

  // Without the agreement nothing is sent, and markOnly drops the marks of the last answer, so
  // that the agreement alone is red. With it, the switch decides the type: on gives PHYSICAL, off
  // gives ORGANIZATION.
  function submit() {
    keyboard.dismiss()
    if (isAgreed) void onSubmit({...texts, implementerType: isPrivate ? 'PHYSICAL' : 'ORGANIZATION'})
    else markOnly(AGREEMENT)
  }

  return (
    <>
      <StepContent>
        <Headline text="Как вас зовут?" />
        <Typography font="inherit" color="textSecondary" style={styles.hint}>
          Пожалуйста, укажите ваши ФИО как в{NBSP}паспорте, это важно для проверки.
        </Typography>
        <View style={styles.switchRow}>
          <Typography font="inherit" style={styles.switchLabel}>
            Я частный или самозанятый специалист
          </Typography>
          <Switcher variant="primary" checked={isPrivate} onChange={setPrivate} />
        </View>
        {!isPrivate && (
          <ShakingInput
            {...input('shortname')}
            description={complaint(['shortname'])}
            style={styles.company}
          />
        )}
        <InputGroup>
          <ShakingInput {...input('lastname')} />
          <ShakingInput {...input('name')} />
          <ShakingInput {...input('patronymic')} description={complaint(NAME_FIELDS)} />
        </InputGroup>
        <TermsOfUseAgree value={isAgreed} setValue={agree} error={isMarked(AGREEMENT)} />
      </StepContent>
      <ButtonsContainer>
        <Button
          testID="continue_button"
          variant="primaryDark"
          loading={isLoading}
          disabled={isLoading}
          onPress={submit}
        >
          Далее
        </Button>
      </ButtonsContainer>
    </>
  )
}

const styleSheet = createStyleSheet(({theme: {fonts, spaces}}) => ({
  hint: fonts.bodyM,
  switchRow: {flexDirection: 'row', alignItems: 'center', gap: spaces[3], marginVertical: spaces[6]},
  switchLabel: {...fonts.bodyL, flex: 1},
  company: {marginBottom: spaces[4]},
}))
