import {useRef, useState} from 'react'
import type {StyleProp, TextStyle} from 'react-native'
import {textLines} from '~/platform/textLines'
import type {TextLine} from '~/platform/textLines/contract'
import type {ColorName} from '../../../tokens/colors'
import {Typography} from '../../Typography/Typography'

export const KEPT_LINES = 2

/** Room for "... Ещё" at the end of the last kept line. */
const CUT_CHARACTERS = 6

/** A text that fits into the kept lines is "noneed". */
export type CollapsedState = 'noneed' | 'collapsed' | 'extend'

interface CollapsedTextProps {
  children: string
  collapsedState: CollapsedState
  /** 0 until the text has been measured. */
  totalNumberOfLines: number
  onTotalLayoutLines: (count: number) => void
  onCollapsed: () => void
  onExtend: () => void
  color?: ColorName
  style?: StyleProp<TextStyle>
}

/** Is first drawn in full, to learn where its lines break. */
export function CollapsedText({
  children,
  collapsedState,
  totalNumberOfLines,
  onTotalLayoutLines,
  onCollapsed,
  onExtend,
  color = 'textInvertedPrimary',
  style,
}: CollapsedTextProps) {
  const [beginning, setBeginning] = useState<string>()
  // Not by the property: a report that was under way when the text was cut would count the lines that are left.
  const isMeasured = useRef(totalNumberOfLines > 0)

  function measure(lines: TextLine[]) {
    if (isMeasured.current) return
    isMeasured.current = true
    onTotalLayoutLines(lines.length)
    if (lines.length <= KEPT_LINES) return
    const [first = '', second = ''] = lines.map(line => line.text)
    setBeginning(first + [...second].slice(0, -CUT_CHARACTERS).join(''))
    onCollapsed()
  }

  return (
    <Typography color={color} suppressHighlighting style={style} {...textLines.report(measure)}>
      {collapsedState === 'collapsed' && beginning !== undefined ? (
        <>
          {`${beginning}... `}
          <Typography color="textInvertedPrimary" suppressHighlighting onPress={onExtend}>
            Ещё
          </Typography>
        </>
      ) : (
        children
      )}
    </Typography>
  )
}
