/*
 * Stacks a picture, a spinner and an optional overlay in one container, the later ones on top. The
 * spinner follows the picture's own start and end events. Props not named here, such as the style
 * and test id, go to the picture and not to the container.
 */
import {useCallback, useState} from 'react'
import {
  ActivityIndicator,
  Animated,
  type ImageProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import {Picture} from '~/platform/picture'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {Text} from '~/shared/ui/uikit-rke/text/Text'

interface Props extends Pick<ImageProps, 'source' | 'style' | 'accessibilityLabel' | 'testID'> {
  containerStyles?: StyleProp<ViewStyle>
  /** Lets `containerStyles` hold animated values. */
  animated?: boolean
  withOverlay?: boolean
  overlayStyles?: StyleProp<ViewStyle>
  overlayText?: string
}

/** A picture with a spinner over it while it loads. */
export function LoadingImage({
  containerStyles,
  animated,
  withOverlay,
  overlayStyles,
  overlayText,
  ...picture
}: Props) {
  // False at first: the spinner waits for the picture to report a start, so with no source, when
  // no picture is drawn, it does not appear.
  const [isLoading, setIsLoading] = useState(false)
  // A browser loads the picture anew whenever one of these changes.
  const start = useCallback(() => setIsLoading(true), [])
  const end = useCallback(() => setIsLoading(false), [])
  // `Animated` here is React Native's own, not Reanimated's. Switching `animated` between renders
  // changes the component type and mounts the picture anew.
  const Container = animated ? Animated.View : View
  return (
    <Container style={containerStyles}>
      {!!picture.source && <Picture {...picture} onLoadStart={start} onLoadEnd={end} />}
      {isLoading && <ActivityIndicator color={COLORS.g400} style={StyleSheet.absoluteFill} />}
      {withOverlay && (
        <View style={[styles.overlay, overlayStyles]}>
          {!!overlayText && (
            <Text small textColor={COLORS.g100}>
              {overlayText}
            </Text>
          )}
        </View>
      )}
    </Container>
  )
}

const styles = StyleSheet.create({
  overlay: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
})
