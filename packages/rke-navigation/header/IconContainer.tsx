import type {Ref} from 'react'
import {StyleSheet, type TouchableOpacityProps, type View} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'

interface Props extends TouchableOpacityProps {
  ref?: Ref<View>
  /** Keeps its distance from the next button. */
  withMargin?: boolean
}

/** An icon button of a header. */
export function IconContainer({withMargin, style, ...rest}: Props) {
  return <TouchableOpacity {...rest} style={[styles.button, withMargin && styles.margin, style]} />
}

const styles = StyleSheet.create({
  button: {width: 40, height: 40, alignItems: 'center', justifyContent: 'center'},
  margin: {marginRight: 12},
})
