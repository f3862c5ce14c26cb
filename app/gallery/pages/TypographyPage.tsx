/*
 * Prints samples of the Typography component and of the theme's two font scales. The scales are
 * read from useTheme, so a style added to either one appears here by itself.
 */
import type {TextStyle} from 'react-native'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {useTheme} from '~/shared/ui/uikit/theme/useTheme'
import {Specimen} from '../Specimen'

const samples = (scale: Record<string, TextStyle>) =>
  Object.entries(scale).map(([name, style]) => (
    <Typography key={name} font="inherit" style={style} numberOfLines={1}>
      {`${name} «Ёж» — 1 500 ₽`}
    </Typography>
  ))

/**
 * The emoji code sits in a string expression on purpose: JSX text would decode the entity itself,
 * leaving parseEmoji nothing to parse.
 */
export default function TypographyPage() {
  const {oldFonts, fonts} = useTheme()
  return (
    <>
      <Specimen title="Typography">
        <Typography color="textSecondary">Репетитор по математике, заказ № 1024</Typography>
        <Typography parseEmoji>{'Спасибо за урок &#128512;'}</Typography>
        <Typography selectable>Этот текст можно выделить</Typography>
      </Specimen>
      <Specimen title="oldFonts">{samples(oldFonts)}</Specimen>
      <Specimen title="fonts">{samples(fonts)}</Specimen>
    </>
  )
}
