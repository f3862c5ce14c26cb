/*
 * Runs one progress value between 0 and 1 as `visible` changes, and lets the caller turn it into a
 * style. Each change first stops the run in progress, whose end is then reported, and starts the
 * next from the value reached.
 */
import {usePersistCallback} from '@vandro/hooks'
import {type ComponentProps, memo, type PropsWithChildren, useEffect, useState} from 'react'
import {Animated, Easing, type EasingFunction} from 'react-native'

export const DEFAULT_DURATION = 200

export interface AppearProps extends PropsWithChildren {
  /** Null: never shown yet, and nothing moves. */
  visible?: boolean | null
  easing?: EasingFunction
  duration?: number
  /** Called also when the hiding is cut short, by a new showing or by unmounting. */
  onHideAnimationEnd?: () => void
}

interface Props extends AppearProps {
  /** The progress goes from 0, hidden, to 1, shown. */
  styleAnimationInterpolation: (progress: Animated.Value) => ComponentProps<typeof Animated.View>['style']
  onShowAnimationEnd?: () => void
  /**
   * Drops the children but keeps the animated view, so the progress is not lost.
   */
  isContentHidden?: boolean
}

export const UniversalAppearAnimation = memo(function UniversalAppearAnimation({
  styleAnimationInterpolation,
  visible = null,
  onShowAnimationEnd,
  onHideAnimationEnd,
  isContentHidden,
  easing = Easing.circle,
  duration = DEFAULT_DURATION,
  children,
}: Props) {
  // A view mounted visible starts at 1, so no entrance is seen, though the show end is still
  // reported after the run.
  const [progress] = useState(() => new Animated.Value(visible ? 1 : 0))
  const reportEnd = usePersistCallback((shown: boolean) =>
    (shown ? onShowAnimationEnd : onHideAnimationEnd)?.(),
  )
  // `stop` also calls the start callback, and its `finished` flag is ignored here. That is how an
  // interrupted run reports its end, for showing as well as hiding.
  const runTo = usePersistCallback((shown: boolean) => {
    const run = Animated.timing(progress, {toValue: shown ? 1 : 0, duration, easing, useNativeDriver: true})
    run.start(() => reportEnd(shown))
    return () => run.stop()
  })

  useEffect(() => (visible === null ? undefined : runTo(visible)), [visible, runTo])

  return (
    <Animated.View style={styleAnimationInterpolation(progress)}>
      {!isContentHidden && children}
    </Animated.View>
  )
})
