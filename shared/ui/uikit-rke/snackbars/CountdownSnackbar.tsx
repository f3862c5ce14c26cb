/*
 * Shows a banner for a number of seconds, with an optional countdown ring and an action link.
 * `useCountdown` holds the state: `isCounting` decides whether the banner is visible, and
 * `secondsLeft` is the number in the ring. A start sets off the countdown and the ring's animation
 * together, either at mounting or through the handle. Pressing the action ends the countdown
 * early.
 */
import {usePersistCallback} from '@vandro/hooks'
import {type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {TextAction} from '~/shared/ui/uikit/components/TextAction/TextAction'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'
import {AnimatedCircularProgress, type CircularProgressHandle} from '../animations/AnimatedCircularProgress'
import {OpacityScaleAppear} from '../animations/OpacityScaleAppear'
import {COLORS} from '../colors/COLORS'
import {BlurIOS} from '../layout/BlurIOS'
import {ACTION_BANNER_BUTTON_LOCATOR, snackbarStylesheet} from './snackbarStylesheet'
import {TIMER_REDUCE_STEP, useCountdown} from './useCountdown'

/**
 * In seconds.
 */
const DEFAULT_DISPLAY_TIME = 5
const RING = {
  size: 28,
  width: 2,
  tintColor: COLORS.g500,
  backgroundColor: 'white',
  backgroundWidth: 3,
  fill: 100,
}

export interface CountdownSnackbarHandle {
  /** Counts from the full time, also when it is counting already. */
  start(): void
  /** The same as `start`. */
  show(): void
  /**
   * Hides the banner without calling `onActionPress`.
   */
  stop(): void
}

export interface CountdownSnackbarProps {
  title?: string
  actionTitle?: string
  onActionPress?: () => void
  /**
   * Null or undefined gives the default of 5 seconds; 0 is kept as 0. It is read at each start, so
   * a change doesn't affect a countdown that is running.
   */
  displayTimeSec?: number | null
  /**
   * Without the ring the banner still counts down and hides at the end.
   */
  displayTimer?: boolean
  /** Waits for `start` where it would start at mounting. */
  isBackgroundWorking?: boolean
  /** Called at every stop, unmounting included. */
  onStop?: () => void
  /** Called also when a new start cuts the hiding short. */
  onHideAnimationEnd?: () => void
  style?: StyleProp<ViewStyle>
  testID?: string
  ref?: Ref<CountdownSnackbarHandle>
}

export function CountdownSnackbar(props: CountdownSnackbarProps) {
  const {title, actionTitle, displayTimer = true, style, testID} = props
  const styles = useStyleSheet(snackbarStylesheet)
  // Stays null while `displayTimer` is false, hence the optional call in `start`.
  const ring = useRef<CircularProgressHandle>(null)
  // `start` is renamed because the component's own `start` also has to move the ring.
  const {isCounting, secondsLeft, stop, start: countFrom} = useCountdown(props.onStop)

  // The ring fills to 100 over the same time as the countdown, its seconds converted by the step
  // that the countdown exports.
  const start = usePersistCallback(() => {
    const seconds = props.displayTimeSec ?? DEFAULT_DISPLAY_TIME
    countFrom(seconds)
    ring.current?.animate(RING.fill, seconds * TIMER_REDUCE_STEP)
  })
  // `start` and `show` are one function under two names.
  useImperativeHandle(props.ref, () => ({start, show: start, stop}), [start, stop])

  // Only the value at mounting counts: changing `isBackgroundWorking` later neither starts nor
  // stops the banner.
  const [startsAtMount] = useState(!props.isBackgroundWorking)
  useEffect(() => {
    if (startsAtMount) start()
  }, [startsAtMount, start])

  function act() {
    // It can still be tapped while it fades.
    if (!isCounting) return
    // The countdown is stopped before the owner hears of the press, so a `start` made in
    // `onActionPress` isn't undone by this stop.
    stop()
    props.onActionPress?.()
  }

  // A title that stands alone keeps the base title style; beside a ring or a link it gets
  // `titleAtStart` as well.
  const hasNeighbours = displayTimer || Boolean(actionTitle)
  return (
    <OpacityScaleAppear visible={isCounting} onHideAnimationEnd={props.onHideAnimationEnd}>
      <View testID={testID} style={[styles.banner, styles.bannerFading, styles.container, style]}>
        <BlurIOS blurType="dark" style={styles.blurBanner} />
        {displayTimer && (
          <View style={styles.counterTextContainer}>
            <AnimatedCircularProgress {...RING} ref={ring} style={styles.circularProgress}>
              <Typography color="g100" style={styles.textCounter}>
                {secondsLeft}
              </Typography>
            </AnimatedCircularProgress>
          </View>
        )}
        <View style={[styles.fadingTextContainer, styles.title, hasNeighbours && styles.titleAtStart]}>
          <Typography color="g100">{title}</Typography>
        </View>
        {actionTitle ? (
          <TextAction variant="link" testID={ACTION_BANNER_BUTTON_LOCATOR} onPress={act}>
            {actionTitle}
          </TextAction>
        ) : null}
      </View>
    </OpacityScaleAppear>
  )
}
