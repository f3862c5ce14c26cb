/*
 * Draws the agreement as one row: a press on it flips the value, while the two links open the
 * documents. The value is held by the caller, and the row only reports the opposite of what it was
 * given.
 */
import {openUrl} from '@vandro/rke-navigation'
import {NBSP} from '@vandro/utils'
import {Pressable, View} from 'react-native'
import {Checkbox, createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {authLinks} from '../../authLinks'
import {InlineLink} from '../../layout/InlineLink'

interface Props {
  value: boolean
  setValue(value: boolean): void
  error: boolean
}

/**
 * The address is asked for at the press, not when the module loads.
 */
const openTerms = () => openUrl(authLinks.serviceTerms(), 'Условия сервиса', false)
const openPersonalData = () => openUrl(authLinks.personalData(), 'Обработка персональных данных', false)

export function TermsOfUseAgree({value, setValue, error}: Props) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Pressable testID="registration_terms_of_use" style={styles.row} onPress={() => setValue(!value)}>
      <Typography font="inherit" style={styles.text}>
        Принимаю <InlineLink text="условия сервиса" onPress={openTerms} />
        {` и${NBSP}соглашаюсь на${NBSP}`}
        <InlineLink text="обработку персональных данных" onPress={openPersonalData} />
      </Typography>
      <View style={styles.untouchable}>
        <Checkbox
          testID="registration_terms_of_use_checkbox"
          variant="primary"
          checked={value}
          invalid={error}
          onChange={setValue}
        />
      </View>
    </Pressable>
  )
}

/**
 * `untouchable` lets a tap on the checkbox fall through to the row. The row alone then handles it,
 * and one tap flips the value once.
 */
const styleSheet = createStyleSheet(({theme: {fonts, spaces}}) => ({
  row: {flexDirection: 'row', alignItems: 'center', gap: spaces[3], marginTop: spaces[5]},
  text: {...fonts.bodyL, flex: 1},
  untouchable: {pointerEvents: 'none'},
}))
