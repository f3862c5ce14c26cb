/*
 * Lays a loader over a text action while it loads. The text stays in place and only turns
 * transparent, so the action keeps its size.
 */
import {StyleSheet, View} from 'react-native'
import {Loader} from '../Loader/Loader'
import {TextAction, type TextActionProps} from './TextAction'
import {TEXT_ACTION_VARIANTS} from './textActionVariants'

/**
 * `textStyle` is left out because it is used here to hide the text.
 */
export interface TextActionWithLoaderProps extends Omit<TextActionProps, 'textStyle'> {
  /** Shows a loader in the place of the text. The action still takes presses, unless it is `disabled`. */
  loading?: boolean
}

export function TextActionWithLoader({
  loading,
  variant = 'default',
  style,
  ...rest
}: TextActionWithLoaderProps) {
  return (
    <View style={style}>
      <TextAction {...rest} variant={variant} textStyle={loading && styles.hidden} />
      {loading && (
        <View style={[StyleSheet.absoluteFill, styles.loader]}>
          <Loader color={TEXT_ACTION_VARIANTS[variant].loader} />
        </View>
      )}
    </View>
  )
}

/**
 * With `pointerEvents` off, the overlay lets presses through to the action under it.
 */
const styles = StyleSheet.create({
  hidden: {opacity: 0},
  loader: {alignItems: 'center', justifyContent: 'center', pointerEvents: 'none'},
})
