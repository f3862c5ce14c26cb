import type {PropsWithChildren} from 'react'
import {StyleSheet, View} from 'react-native'
import {Button} from '../Button/Button'
import type {ButtonVariant} from '../Button/getStyleByVariant'
import {Typography} from '../Typography/Typography'
import {hideToast} from './toastApi'

export interface ActionToastWithButtonProps extends PropsWithChildren {
  buttonText?: string
  buttonVariant?: ButtonVariant
  onPress: () => void
}

export function ActionToastWithButton({
  buttonText,
  buttonVariant,
  onPress,
  children,
}: ActionToastWithButtonProps) {
  function handlePress() {
    // First, or it would hide a toast that the action shows. On a phone the end of the touch comes later, and still does.
    hideToast()
    onPress()
  }

  return (
    <View style={styles.column}>
      <Typography font="BodyL">{children}</Typography>
      <Button size="s" variant={buttonVariant} onPress={handlePress}>
        {buttonText}
      </Button>
    </View>
  )
}

const styles = StyleSheet.create({column: {gap: 16}})
