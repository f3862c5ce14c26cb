/*
 * Renders a heading that asks for services and a line that gives the reason, in the inverted text
 * colour and with fonts from the theme.
 */
import {NBSP} from '@vandro/utils'
import {View} from 'react-native'
import {Typography, useTheme} from '~/shared/ui/uikit'

/** Why a photo without services can't be saved. */
export function EmtyServicesToast() {
  const {fonts, spaces} = useTheme()
  return (
    <View style={{gap: spaces[1]}}>
      <Typography font="inherit" color="textInvertedPrimary" style={fonts.headlineS}>
        Укажите услуги на фото
      </Typography>
      <Typography font="inherit" color="textInvertedPrimary" style={fonts.bodyLParagraph}>
        {`Так клиент сначала увидит фото по${NBSP}нужной ему услуге`}
      </Typography>
    </View>
  )
}
