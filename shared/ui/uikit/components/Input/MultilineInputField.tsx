/*
 * Draws a text field that grows with its text between two line counts, which are turned into a
 * least and a greatest height. Where the platform adds extra height, each layout is compared with
 * the height that its lines ask for, and the surplus is taken back from the space below.
 */
import clamp from 'lodash/clamp'
import {useState} from 'react'
import {type LayoutChangeEvent, TextInput} from 'react-native'
import {textField} from '~/platform/textField'
import {growWithText} from '../../utils/growWithText'
import {getInputParamsBySize} from '../../utils/inputSizes'
import {type FieldProps, getFieldHeight, useFieldLook} from './field'

interface Props extends FieldProps {
  maxNumberOfLines?: number
}

/** Android lays a higher field out as its lines and paddings ask. */
const MOST_LINES_WITH_EXTRA_HEIGHT = 2

export function MultilineInputField({
  size = 'base',
  invalid,
  disabled,
  hasBottomSibling,
  // Not handed to the toolkit's field: that takes it for the most lines, and would never grow.
  numberOfLines = 1,
  maxNumberOfLines,
  style,
  ...props
}: Props) {
  const {bare, padding, text, lineHeight, placeholderColor} = useFieldLook({size, invalid, hasBottomSibling})
  const [extraHeight, setExtraHeight] = useState(0)

  // Take a line of 20 and a vertical padding of 10. A field laid out 46 high gives round(26 / 20)
  // = 1 line, which asks for 40, so the extra height is 6. From three lines on it is 0.
  function handleLayout({nativeEvent: {layout}}: LayoutChangeEvent) {
    if (!textField.addsExtraHeight) return
    const laidOutLines = Math.round(
      (layout.height - 2 * getInputParamsBySize(size).paddingVertical) / growWithText(lineHeight),
    )
    const lines = clamp(laidOutLines, numberOfLines, maxNumberOfLines ?? Number.POSITIVE_INFINITY)
    setExtraHeight(lines > MOST_LINES_WITH_EXTRA_HEIGHT ? 0 : layout.height - getFieldHeight(size, lines))
  }

  // The surplus is taken back by a margin, because a changed height would change the very number
  // that it is worked out from. Without `maxNumberOfLines` the field has no upper bound.
  const measures = {
    lineHeight,
    minHeight: getFieldHeight(size, numberOfLines),
    maxHeight: maxNumberOfLines ? getFieldHeight(size, maxNumberOfLines) : undefined,
    marginBottom: -extraHeight,
  }
  return (
    <TextInput
      {...props}
      multiline
      editable={!disabled}
      textAlignVertical="top"
      placeholderTextColor={placeholderColor}
      onLayout={handleLayout}
      style={[bare, textField.scrollingStyle, padding, text, measures, style]}
    />
  )
}

MultilineInputField.displayName = 'MultilineInputField'
