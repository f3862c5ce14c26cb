import {NBSP} from '@vandro/utils'
import {IS_ANDROID} from '@vandro/utils-rn'
import type {PropsWithChildren} from 'react'
import {Pressable, StyleSheet} from 'react-native'
import Animated, {Easing, SlideInDown, SlideInUp, SlideOutDown, SlideOutUp} from 'react-native-reanimated'
import {createStyleSheet, Image, Typography, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {useComponentSizes} from './useComponentSizes'

export const PREP_HEADING_TEXT = `Зарабатывайте на${NBSP}том, что умеете`
const PREP_MAX_HEADING_HEIGHT = 100

const SLIDE_MS = 400
/** As a Bézier curve, the one form that a browser's layout animations take too. */
const CUBIC_OUT = Easing.bezier(1 / 3, 1, 2 / 3, 1)
const SLIDES = {top: [SlideInUp, SlideOutUp], bottom: [SlideInDown, SlideOutDown]} as const

interface Props extends PropsWithChildren {
  /** It slides in from there, and out to there. */
  edge: keyof typeof SLIDES
  drawing: number
  heading: string
  onDrawingTouch?(): void
}

/** What both faces of the onboarding share. The children are its buttons. */
export function Face({edge, drawing, heading, onDrawingTouch, children}: Props) {
  const {colors, spaces} = useTheme()
  const styles = useStyleSheet(styleSheet)
  // By one text for both faces, so that the size stays when they flip.
  const {headingSize} = useComponentSizes(PREP_HEADING_TEXT, PREP_MAX_HEADING_HEIGHT)
  const [slideIn, slideOut] = SLIDES[edge]

  return (
    <Animated.View
      style={styles.face}
      entering={slideIn.duration(SLIDE_MS).easing(CUBIC_OUT)}
      exiting={slideOut.duration(SLIDE_MS).easing(CUBIC_OUT)}
    >
      <Pressable
        testID="onboarding_drawing"
        accessible={false}
        tabIndex={-1}
        style={styles.drawing}
        onPress={onDrawingTouch}
      >
        <Image
          source={drawing}
          resizeMode="contain"
          tintColor={colors.g500}
          style={StyleSheet.absoluteFill}
        />
      </Pressable>
      <Typography role="heading" font={headingSize} style={styles.heading}>
        {heading}
      </Typography>
      <BottomFrame least={spaces[6]} style={styles.buttons}>
        {children}
      </BottomFrame>
    </Animated.View>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  face: {...StyleSheet.absoluteFill, justifyContent: 'flex-end', paddingHorizontal: spaces[6]},
  // On a low screen it gives way to the heading and the buttons.
  drawing: {width: '100%', aspectRatio: 1, flexShrink: 1, marginBottom: spaces[15]},
  heading: {textAlign: 'center'},
  buttons: {
    gap: spaces[3],
    marginTop: spaces[15],
    paddingBottom: IS_ANDROID ? spaces[4] : 0,
  },
}))
