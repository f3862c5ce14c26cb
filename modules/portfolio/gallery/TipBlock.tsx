/*
 * Draws a card with an advice icon, a randomly picked tip and, if asked for, a close button. The
 * card never hides itself: a press on the button only calls the parent, which has to stop
 * rendering it.
 */
import {useState} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'
import {Icon24Advice, Icon24XClose} from '~/shared/ui/uikit/icons'
import {DEFAULT_HIT_SLOP, Text} from '~/shared/ui/uikit-rke'
import {Tokens} from '~/shared/ui/uikit-rke/tokens'

interface Props {
  tips: readonly string[]
  style?: StyleProp<ViewStyle>
  /**
   * Without it there is no close button.
   */
  onClose?(): void
  /** @unreached */
  action?: {text: string; onPress(): void}
}

/** Shows one of the tips, the same for as long as it stays. */
export function TipBlock({tips, style, onClose, action}: Props) {
  // The initialiser runs once per mount, so later renders don't draw again, nor does a changed
  // `tips` list count. With 3 tips a random 0.7 gives 2.1, hence index 2. An empty list gives an
  // empty text.
  const [tip] = useState(() => tips[Math.floor(Math.random() * tips.length)] ?? '')
  return (
    <View testID="TipBlock" style={[styles.block, style]}>
      <View style={styles.head}>
        <Icon24Advice color={Tokens.color.g500} />
        {onClose && (
          <TouchableOpacity
            testID="TipBlockClose"
            accessibilityLabel="Закрыть"
            hitSlop={DEFAULT_HIT_SLOP}
            onPress={onClose}
          >
            <Icon24XClose color={Tokens.color.g450} />
          </TouchableOpacity>
        )}
      </View>
      <Text regular15>{tip}</Text>
      {action && (
        <Text bold onPress={action.onPress}>
          {action.text}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  block: {gap: 8, padding: 16, borderRadius: 16, backgroundColor: Tokens.color.g200},
  head: {flexDirection: 'row', justifyContent: 'space-between'},
})
