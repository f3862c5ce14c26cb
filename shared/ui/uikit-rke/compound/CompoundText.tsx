import type {ComponentType} from 'react'
import {type StyleProp, type TextProps, type TextStyle, View, type ViewStyle} from 'react-native'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {Text} from '../text/Text'
import type {CompoundTextPart} from './compoundTypes'
import {type PartLook, TextPart} from './TextPart'

interface CompoundTextProps extends PartLook {
  parts: readonly CompoundTextPart[]
  wrapperStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  isSingleLine?: boolean
}

type Paragraph = ComponentType<Pick<TextProps, 'style' | 'numberOfLines' | 'ellipsizeMode' | 'children'>>

const ONE_LINE = {numberOfLines: 1, ellipsizeMode: 'tail'} as const

function compoundTextIn(Paragraph: Paragraph) {
  return function CompoundParagraph({
    parts,
    wrapperStyle,
    textStyle,
    isSingleLine,
    ...look
  }: CompoundTextProps) {
    return (
      <View style={wrapperStyle}>
        <Paragraph style={textStyle} {...(isSingleLine && ONE_LINE)}>
          {parts.map((part, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a part has nothing but its place.
            <TextPart key={position} {...look} part={part} />
          ))}
        </Paragraph>
      </View>
    )
  }
}

/** Words, links and pictures that the server sent, as one paragraph. */
export const CompoundText = compoundTextIn(Typography)

/** The same in the older text, whose lines stand closer: for blocks, notices and tariffs. */
export const CompoundBlockText = compoundTextIn(Text)
