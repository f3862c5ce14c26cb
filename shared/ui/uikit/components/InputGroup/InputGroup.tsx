/*
 * Gives every child element a containerStyle chosen by its place: one with a neighbour below gets
 * `beforeAnother`, one with a neighbour above gets `afterAnother`, and a middle one gets both. The
 * input's own containerStyle comes last in the list, so it overrides the group's.
 */
import {Children, cloneElement, isValidElement} from 'react'
import {View, type ViewProps} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import type {InputProps} from '../Input/Input'

/** Stacks inputs so closely that they read as one block. */
export function InputGroup({style, children, ...viewProps}: ViewProps) {
  const styles = useStyleSheet(styleSheet)
  // Text, null and false are dropped before places are counted, so a conditional child that
  // renders nothing doesn't give its neighbour a joined edge.
  const inputs = Children.toArray(children).filter(child => isValidElement<InputProps>(child))
  return (
    <View testID="inputGroup" {...viewProps} style={[styles.group, style]}>
      {inputs.map((input, place) =>
        cloneElement(input, {
          containerStyle: [
            place < inputs.length - 1 && styles.beforeAnother,
            place > 0 && styles.afterAnother,
            input.props.containerStyle,
          ],
        }),
      )}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces, radii, INTERNAL_highlightStyle}}) => ({
  group: {...INTERNAL_highlightStyle},
  beforeAnother: {
    marginBottom: spaces[1],
    borderBottomLeftRadius: radii.xs,
    borderBottomRightRadius: radii.xs,
  },
  afterAnother: {borderTopLeftRadius: radii.xs, borderTopRightRadius: radii.xs},
}))
