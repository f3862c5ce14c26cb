import {IS_ANDROID} from '@vandro/utils-rn'
import type {PropsWithChildren} from 'react'
import {StyleSheet, type TouchableWithoutFeedbackProps, View} from 'react-native'
import {RippleTouchable, TouchableHighlight} from '~/platform/touch'
import {COLORS} from '../colors/COLORS'
import {getPressedColor} from '../colors/getPressedColor'
import {findVal} from '../styles/findVal'
import {Tokens} from '../tokens/Tokens'

interface Props extends TouchableWithoutFeedbackProps {
  effectColor?: string
}

export function RaisedTouchable({effectColor, style, children, ...rest}: Props) {
  const filled = [styles.raisedContainer, style]
  const pressedColor = effectColor || pressedColorOf(findVal(filled, 'backgroundColor', true))

  if (IS_ANDROID) {
    return (
      <RippleTouchable {...rest} rippleColor={pressedColor}>
        <View style={filled}>{children}</View>
      </RippleTouchable>
    )
  }
  return (
    <TouchableHighlight {...rest} underlayColor={pressedColor} style={filled}>
      <OnlyChild>{children}</OnlyChild>
    </TouchableHighlight>
  )
}

function pressedColorOf(background: unknown) {
  if (background && typeof background === 'string') return getPressedColor(background)
  // An empty background, or one that is no text, has no darker shade.
  return IS_ANDROID ? COLORS.error500 : Tokens.color.blackAlpha24
}

/** The highlight wants a single child and gives it a style, which a fragment refuses. */
const OnlyChild = ({children}: PropsWithChildren) => children

const styles = StyleSheet.create({raisedContainer: {backgroundColor: Tokens.color.g500}})
