/*
 * Animates a ProgressRing by running a value from 0 and copying each step into state, which
 * redraws the ring. A run starts when `fill` changes, on mount with `autoPlay`, or through the
 * ref.
 */
import {usePersistCallback} from '@vandro/hooks'
import {type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react'
import {Animated, Easing} from 'react-native'
import {ProgressRing, type ProgressRingProps} from './ProgressRing'

const DEFAULT_FILL_DURATION = 5000

export interface CircularProgressHandle {
  /** Fills the ring from nothing: up to its `fill`, or up to `target` when that is 0. */
  animate(target?: number, duration?: number): Animated.CompositeAnimation
}

interface Props extends ProgressRingProps {
  duration?: number
  autoPlay?: boolean
  ref?: Ref<CircularProgressHandle>
}

export function AnimatedCircularProgress({fill, duration, autoPlay, ref, ...ring}: Props) {
  const [progress] = useState(() => new Animated.Value(0))
  const [shownFill, setShownFill] = useState(0)
  // With `autoPlay` this starts undefined, which differs from the fill, so the first effect plays.
  // Without it the first fill counts as played, and the ring stays empty until a change or a call.
  const playedFill = useRef(autoPlay ? undefined : fill)

  // The fallbacks use `||`, so a time of 0 also gives way to `duration`, then to 5000 ms.
  const animate = usePersistCallback((target: number = 100, time?: number) => {
    progress.setValue(0)
    const run = Animated.timing(progress, {
      toValue: fill || target,
      duration: time || duration || DEFAULT_FILL_DURATION,
      easing: Easing.linear,
      useNativeDriver: false,
    })
    run.start()
    return run
  })
  useImperativeHandle(ref, () => ({animate}), [animate])

  useEffect(() => {
    progress.addListener(({value}) => setShownFill(value))
    return () => {
      progress.stopAnimation()
      progress.removeAllListeners()
    }
  }, [progress])

  useEffect(() => {
    if (playedFill.current !== fill) animate()
    playedFill.current = fill
  }, [fill, animate])

  return <ProgressRing {...ring} fill={shownFill} />
}
