import {Pressable, StyleSheet, Text} from 'react-native'
import {light} from './tokens/colors'

interface ButtonProps {
  children: string
  onPress: () => void
}

export function Button({children, onPress}: ButtonProps) {
  return (
    <Pressable accessibilityRole="button" style={styles.button} onPress={onPress}>
      <Text style={styles.label}>{children}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    paddingHorizontal: 24,
    paddingVertical: 12,
    borderRadius: 16,
    backgroundColor: light.controlPrimary,
  },
  label: {
    fontSize: 15,
    lineHeight: 20,
    fontWeight: '600',
    textAlign: 'center',
    color: light.textInvertedPrimary,
  },
})
