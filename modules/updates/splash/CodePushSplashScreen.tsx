/*
 * Covers the app while useExpoUpdatesMandatory asks for it, then fades the layer out and stops
 * rendering it. Inside, the state picks the plain splash or the animated one, which is loaded on
 * demand.
 */
import {lazyComponent} from '@vandro/ke-common/loading/lazyComponent'
import {useEffect, useState} from 'react'
import {Animated, StyleSheet} from 'react-native'
import {Splash} from '~/shared/ui/uikit-rke/layout/Splash'
import {FADE_OUT_MS} from './timings'
import {useExpoUpdatesMandatory} from './useExpoUpdatesMandatory'

/**
 * The plain splash stands in both while the import runs and if it fails.
 */
const AnimatedSplash = lazyComponent(async () => (await import('./AnimatedSplash')).AnimatedSplash, {
  Loading: Splash,
  Failure: () => <Splash />,
})

/** The white layer over the whole app while an over-the-air update may be, or is, mandatory. */
export function CodePushSplashScreen() {
  const {splashState, shouldRenderSplash, shouldFinishAnimation, onSkip} = useExpoUpdatesMandatory()
  // A layer that was never seen has nothing to fade from.
  const [isVisible, setVisible] = useState(shouldRenderSplash)
  // Created once; a new value on each render would set the layer back to full opacity.
  const [opacity] = useState(() => new Animated.Value(1))

  useEffect(() => {
    // The end of the fade sets isVisible to false, which runs this effect again; the check keeps
    // it from starting a second fade.
    if (shouldRenderSplash || !isVisible) return
    Animated.timing(opacity, {toValue: 0, duration: FADE_OUT_MS, useNativeDriver: true}).start(() =>
      setVisible(false),
    )
  }, [shouldRenderSplash, isVisible, opacity])

  if (!isVisible) return null
  return (
    <Animated.View
      testID="update_overlay"
      style={[StyleSheet.absoluteFill, styles.layer, !shouldRenderSplash && styles.leaving, {opacity}]}
    >
      {splashState === 'white' && <Splash />}
      {(splashState === 'loading' || shouldFinishAnimation) && (
        <AnimatedSplash finishing={shouldFinishAnimation} onSkip={onSkip} />
      )}
    </Animated.View>
  )
}

/**
 * While it fades, the layer lets touches through to the app beneath.
 */
const styles = StyleSheet.create({layer: {backgroundColor: 'white'}, leaving: {pointerEvents: 'none'}})
