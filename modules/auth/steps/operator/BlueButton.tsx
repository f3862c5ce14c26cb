import {StyleSheet} from 'react-native'
import {Button, Typography} from '~/shared/ui/uikit'

/** Disabled while it has nothing to call. */
export function BlueButton({text, onPress}: {text: string; onPress?: () => void}) {
  return (
    <Button variant="tertiary" disabled={!onPress} style={styles.button} onPress={() => onPress?.()}>
      <Typography font="HeadingXS" color={onPress ? 'blue500' : 'blue300'} numberOfLines={1}>
        {text}
      </Typography>
    </Button>
  )
}

// The paler blue says that it is disabled. Dimmed as well, it could not be read.
const styles = StyleSheet.create({button: {opacity: 1}})
