/*
 * Slides a strip with a loader open while isLoading is true and folds it to nothing afterwards.
 */
import {StyleSheet} from 'react-native'
import Animated, {useAnimatedStyle, withTiming} from 'react-native-reanimated'
import {Loader} from '~/shared/ui/uikit'

const HEIGHT = 50
const DURATION_MS = 300

export function AnimatedLoadingPanel({isLoading}: {isLoading: boolean}) {
  const height = useAnimatedStyle(
    () => ({height: withTiming(isLoading ? HEIGHT : 0, {duration: DURATION_MS})}),
    [isLoading],
  )
  // The loader leaves as soon as loading ends, so the panel folds empty.
  return <Animated.View style={[styles.panel, height]}>{isLoading && <Loader />}</Animated.View>
}

const styles = StyleSheet.create({
  panel: {width: '100%', alignItems: 'center', justifyContent: 'center', overflow: 'hidden'},
})
