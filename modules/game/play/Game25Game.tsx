/*
 * Runs one game: a three-second countdown, a round of taps from 1 to 25, then the saving of its
 * time. Game25Game counts down and mounts Round only when the counter reaches zero, so the numbers
 * and the clock begin together. Round checks each tap, signs the time after the last one and hands
 * it to useSaveResult, which moves on to the results or leaves a retry here.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useBool, useMount, usePersistCallback} from '@vandro/hooks'
import {getGameProof} from '@vandro/network/config/buildSettings'
import {useAtomValue} from 'jotai'
import {useEffect, useRef, useState} from 'react'
import {View} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {Button, Typography, useStyleSheet, Vibro} from '~/shared/ui/uikit'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {useCountdown} from '~/shared/ui/uikit-rke/snackbars/useCountdown'
import {game25CommonStylesheet} from '../game25CommonStylesheet'
import {useGameBar} from '../gameBar'
import {Game25RulesModal} from '../sheets/Game25RulesModal'
import {Game25Skeleton, PlayView} from './board'
import {game25GameStylesheet} from './game25GameStylesheet'
import {createShuffledArray, LAST_NUMBER, signResult} from './gameRules'
import {useSaveResult} from './useSaveResult'

const SCREEN = {screen_name: 'Game25Game'}
const COUNTDOWN_SECONDS = 3

export function Game25Game() {
  const [isHelpOpen, openHelp, closeHelp] = useBool(false)
  useGameBar('Игра 25', 'help', openHelp)

  const countdown = useCountdown()
  // Until the countdown has started isCounting is null, and the first drawing shows 3; a zero at
  // that point would mount Round at once.
  const counter = countdown.isCounting === null ? COUNTDOWN_SECONDS : countdown.secondsLeft
  useMount(() => {
    countdown.start(COUNTDOWN_SECONDS)
    CommonAnalytics.ScreenVisited(SCREEN)
  })

  return (
    <>
      {counter ? <Game25Skeleton showCounter={counter} /> : <Round />}
      {isHelpOpen && <Game25RulesModal onClose={closeHelp} />}
    </>
  )
}

/** From the first sight of the numbers to the saved time. */
function Round() {
  const prepId = useAtomValue(profileIdAtom)
  const {save, unsaved} = useSaveResult()
  // Passed, not called, so React uses it for the first drawing only and later ones keep the order.
  const [numbers] = useState(createShuffledArray)
  const [shownNext, setShownNext] = useState(1)
  // Two taps can arrive before the next drawing.
  const next = useRef(1)
  const startTime = useRef<number>(undefined)

  useEffect(() => {
    startTime.current = performance.now()
    CommonAnalytics.Interacted({...SCREEN, widget_name: 'start'})
  }, [])

  // The board's Numbers is memoized and would be drawn again at every found number if this
  // function changed identity.
  const tryIncNumber = usePersistCallback((number: number) => {
    // Ignores taps before the clock starts and after 25 is found, when next.current is 26, so late
    // taps can't save the game twice.
    if (startTime.current === undefined || next.current > LAST_NUMBER) return
    if (number !== next.current) return Vibro.play('error')
    next.current += 1
    setShownNext(next.current)
    if (number < LAST_NUMBER) return

    // Read before the analytics and the signing, so that their work adds nothing to the player's
    // time.
    const elapsed = performance.now() - startTime.current
    CommonAnalytics.Interacted({...SCREEN, widget_name: 'end'})
    save(signResult(prepId, elapsed, getGameProof()))
  })

  if (shownNext <= LAST_NUMBER)
    return <PlayView numbers={numbers} next={shownNext} timerRef={startTime} onTap={tryIncNumber} />
  // save clears unsaved while it sends, so a retry brings the indicator back.
  return unsaved ? <UnsavedResult onRetry={() => save(unsaved)} /> : <CustomActivityIndicator />
}

/** A second failure in a row offers the support chat in place of a retry: the result waits here meanwhile. */
function UnsavedResult({onRetry}: {onRetry(): void}) {
  const common = useStyleSheet(game25CommonStylesheet)
  return (
    <View style={[common.panel, common.content, useStyleSheet(game25GameStylesheet).unsaved]}>
      <Typography font="HeadingM" style={common.centred}>
        Результат не сохранился
      </Typography>
      <Button variant="primaryDark" onPress={onRetry}>
        Отправить снова
      </Button>
    </View>
  )
}
