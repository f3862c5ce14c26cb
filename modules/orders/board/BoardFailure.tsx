/*
 * Fills the space it is given with a centred message that the orders could not be loaded, and a
 * button; what trying again means is up to the caller.
 */
import {StyleSheet, Text, View} from 'react-native'
import {Button} from '~/shared/ui/uikit/Button'
import {light} from '~/shared/ui/uikit/tokens/colors'

export function BoardFailure({onRetry}: {onRetry: () => void}) {
  return (
    <View style={styles.panel}>
      <Text style={styles.text}>Не получилось загрузить заказы</Text>
      <Button onPress={onRetry}>Ещё раз</Button>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24},
  text: {fontSize: 17, lineHeight: 24, color: light.textPrimary},
})
