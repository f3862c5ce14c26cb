import {Pressable, StyleSheet, Text, View} from 'react-native'
import {light} from '~/shared/ui/uikit/tokens/colors'

export function BoardFailure({onRetry}: {onRetry: () => void}) {
  return (
    <View style={styles.panel}>
      <Text style={styles.text}>Не получилось загрузить заказы</Text>
      <Pressable accessibilityRole="button" style={styles.button} onPress={onRetry}>
        <Text style={styles.label}>Ещё раз</Text>
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24},
  text: {fontSize: 17, lineHeight: 24, color: light.textPrimary},
  button: {
    paddingHorizontal: 24,
    paddingVertical: 12,
    borderRadius: 16,
    backgroundColor: light.controlPrimary,
  },
  label: {fontSize: 15, lineHeight: 20, fontWeight: '600', color: light.textInvertedPrimary},
})
