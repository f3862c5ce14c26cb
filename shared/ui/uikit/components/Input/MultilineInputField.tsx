import clamp from 'lodash/clamp'
import {useLayoutEffect, useState} from 'react'
import {type LayoutChangeEvent, TextInput} from 'react-native'
import {textField} from '~/platform/textField'
import {useCombinedRef} from '../../hooks/useCombinedRef'
import {getInputParamsBySize} from '../../utils/inputSizes'
import {type FieldProps, getFieldHeight, useFieldLook} from './field'

interface Props extends FieldProps {
  maxNumberOfLines?: number
}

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
  ref,
  ...props
}: Props) {
  const {bare, padding, text, lineHeight, placeholderColor} = useFieldLook({size, invalid, hasBottomSibling})
  const [field, setField] = useCombinedRef<TextInput>(ref)
  const [extraHeight, setExtraHeight] = useState(0)

  const fitToText = () => {
    if (field.current) textField.fitToText(field.current)
  }
  useLayoutEffect(fitToText)

  function handleLayout({nativeEvent: {layout}}: LayoutChangeEvent) {
    fitToText()
    if (!textField.addsExtraHeight) return
    const laidOutLines = Math.round(
      (layout.height - 2 * getInputParamsBySize(size).paddingVertical) / lineHeight,
    )
    const lines = clamp(laidOutLines, numberOfLines, maxNumberOfLines ?? Number.POSITIVE_INFINITY)
    setExtraHeight(lines > MOST_LINES_WITH_EXTRA_HEIGHT ? 0 : layout.height - getFieldHeight(size, lines))
  }

  const measures = {
    lineHeight,
    minHeight: getFieldHeight(size, numberOfLines),
    maxHeight: maxNumberOfLines ? getFieldHeight(size, maxNumberOfLines) : undefined,
    marginBottom: -extraHeight,
  }
  return (
    <TextInput
      {...props}
      ref={setField}
      multiline
      editable={!disabled}
      textAlignVertical="top"
      placeholderTextColor={placeholderColor}
      onLayout={handleLayout}
      onChange={event => {
        fitToText()
        props.onChange?.(event)
      }}
      style={[bare, padding, text, measures, style]}
    />
  )
}

MultilineInputField.displayName = 'MultilineInputField'
