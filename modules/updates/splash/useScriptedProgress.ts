import {useEffect, useState} from 'react'
import {
  useAnimatedReaction,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {FINISHING_MS} from './timings'

const START = 0.25
const PAUSE_MS = 1000
/** It is meant to fall back first. */
const STEPS = [
  {to: 0.15, duration: 500},
  {to: 0.25, duration: 300},
  {to: 0.35, duration: 300},
]

/** Only shows that something goes on: it knows nothing of the download but its end. */
export function useScriptedProgress(finishing: boolean) {
  const fraction = useSharedValue(START)
  const [percent, setPercent] = useState(START * 100)

  useEffect(() => {
    fraction.set(
      finishing
        ? withTiming(1, {duration: FINISHING_MS})
        : withSequence(
            // A sequence that begins with a pause would show its last value during it.
            withTiming(START, {duration: 0}),
            ...STEPS.map(({to, duration}) => withDelay(PAUSE_MS, withTiming(to, {duration}))),
          ),
    )
  }, [finishing, fraction])

  useAnimatedReaction(
    () => Math.floor(fraction.value * 100),
    (now, before) => {
      if (now !== before) scheduleOnRN(setPercent, now)
    },
    [fraction],
  )

  return {fraction, percent}
}
