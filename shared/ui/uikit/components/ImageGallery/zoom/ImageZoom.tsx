import type {PropsWithChildren} from 'react'
import {type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle} from 'react-native'
import {GestureDetector, GestureHandlerRootView} from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import {useGestures} from './useGestures'
import type {ZoomOptions} from './zoomOptions'

export interface ImageZoomProps extends ZoomOptions, PropsWithChildren {
  /** @unreached */
  useHardwareTextureAndroid?: boolean
  /** @unreached */
  layoutChange?: ViewProps['onLayout']
  style?: StyleProp<ViewStyle>
}

export function ImageZoom({
  useHardwareTextureAndroid,
  layoutChange,
  style,
  children,
  ...options
}: ImageZoomProps) {
  const {gestures, animatedStyle} = useGestures(options)
  return (
    <View style={[styles.page, {width: options.cropWidth, height: options.cropHeight}, style]}>
      {/* A root of its own: hosts also show the viewer inside a system modal, which the app's root doesn't reach. */}
      <GestureHandlerRootView>
        <GestureDetector gesture={gestures}>
          <View collapsable={false} style={styles.centre}>
            <Animated.View
              renderToHardwareTextureAndroid={useHardwareTextureAndroid}
              style={[{width: options.imageWidth, height: options.imageHeight}, animatedStyle]}
              onLayout={layoutChange}
            >
              {children}
            </Animated.View>
          </View>
        </GestureDetector>
      </GestureHandlerRootView>
    </View>
  )
}

const styles = StyleSheet.create({
  // A zoomed neighbour must not reach into the page that slides in.
  page: {overflow: 'hidden'},
  centre: {height: '100%', alignItems: 'center', justifyContent: 'center'},
})
