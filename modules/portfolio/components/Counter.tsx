// No screen reaches this.
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Text} from '~/shared/ui/uikit-rke'
import {Tokens} from '~/shared/ui/uikit-rke/tokens/Tokens'

interface Props {
  /**
   * Printed as given: a position counted from zero needs one added, or the first of five reads
   * "0/5".
   */
  current: number
  maximum: number
  style?: StyleProp<ViewStyle>
}

/** "2/5" on a dark pill, to lie over a photo. */
export function Counter({current, maximum, style}: Props) {
  return (
    <View style={[styles.pill, style]}>
      <Text textColor={Tokens.color.g100}>{`${current}/${maximum}`}</Text>
    </View>
  )
}

/**
 * The radius is half the height, which makes the ends round. The width is fixed, so longer numbers
 * don't widen it.
 */
const styles = StyleSheet.create({
  pill: {
    width: 48,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: Tokens.color.blackAlpha40,
  },
})
