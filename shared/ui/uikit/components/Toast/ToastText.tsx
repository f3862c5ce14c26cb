/*
 * Lays out a toast's text in the colour of its design, with an optional arrow button at the end of
 * the row.
 */
import type {PropsWithChildren} from 'react'
import {View} from 'react-native'
import {Icon24ArrowDown} from '../../icons'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {Button} from '../Button/Button'
import {useButtonIconColor} from '../Button/useButtonIconColor'
import {Typography} from '../Typography/Typography'
import {TOAST_DESIGNS, type ToastDesign} from './toastDesigns'

export interface ToastTextProps extends PropsWithChildren {
  design?: ToastDesign
  withIconButton?: boolean
  onButtonPress?: () => void
}

export function ToastText({design = 'danger', withIconButton, onButtonPress, children}: ToastTextProps) {
  const styles = useStyleSheet(toastTextStyles)
  // Called without a button too, since hooks must run in the same order at each drawing.
  const iconColor = useButtonIconColor('tertiary')
  return (
    <View style={styles.row}>
      <Typography font="inherit" color={TOAST_DESIGNS[design].textColor} style={styles.text}>
        {children}
      </Typography>
      {withIconButton && (
        <Button
          size="s"
          variant="tertiary"
          icon={<Icon24ArrowDown color={iconColor} />}
          onPress={onButtonPress}
        />
      )}
    </View>
  )
}

/**
 * `font="inherit"` adds no font in `Typography`, which leaves the one set here in force.
 * `flexShrink` lets a long text wrap instead of pushing the button out of the row.
 */
const toastTextStyles = createStyleSheet(({theme}) => ({
  row: {flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center'},
  text: {...theme.fonts.headlineXS, flexShrink: 1},
}))
