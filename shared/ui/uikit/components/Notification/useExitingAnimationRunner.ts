import {type Ref, useImperativeHandle} from 'react'
import type {View} from 'react-native'
import {
  cancelAnimation,
  measure,
  useAnimatedRef,
  useAnimatedStyle,
  useSharedValue,
  type WithTimingConfig,
  withTiming,
} from 'react-native-reanimated'
import {scheduleOnRN, scheduleOnUI} from 'react-native-worklets'

export interface ExitRunner {
  /** Resolves when the exit has ended or a later one replaces it; rejects when the content is not on screen. */
  runExitAnimation(): Promise<void>
}

interface Exit extends WithTimingConfig {
  /** Where the content goes, from its own place. */
  toY: number
}

/** An exit that the owner starts and awaits: the engine's own exits run only once a view is removed. */
export function useExitingAnimationRunner({toY, ...timing}: Exit, ref: Ref<ExitRunner> | undefined) {
  const aRef = useAnimatedRef<View>()
  const shiftY = useSharedValue(0)
  const style = useAnimatedStyle(() => ({transform: [{translateY: shiftY.value}]}))

  function exit(onEnd: () => void, onAbsent: () => void) {
    'worklet'
    if (!measure(aRef)) return scheduleOnRN(onAbsent)
    // Or a second exit would take over the time that the first one has used.
    cancelAnimation(shiftY)
    shiftY.value = withTiming(toY, timing, () => scheduleOnRN(onEnd))
  }

  useImperativeHandle(ref, () => ({
    runExitAnimation: () =>
      new Promise((resolve, reject) =>
        scheduleOnUI(
          exit,
          () => resolve(),
          () => reject(),
        ),
      ),
  }))

  return {aRef, style}
}
