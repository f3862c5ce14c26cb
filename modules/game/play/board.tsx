/*
 * Draws the board of five by five cells with a prompt above and a clock below, first as a
 * countdown, then as the game. Game25Skeleton and PlayView fill the same Panel and Grid, so
 * nothing shifts when one replaces the other. The state of the game stays with the caller: taps go
 * up through onTap, and the start time comes down in a ref that the clock reads on its own ticks.
 */
import {memo, type PropsWithChildren, type ReactNode, type RefObject, useEffect, useState} from 'react'
import {Pressable, useWindowDimensions, View} from 'react-native'
import {Typography, useStyleSheet} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {game25CommonStylesheet} from '../game25CommonStylesheet'
import {BlurredNumber, CountdownDigit} from '../pictures'
import {game25GameStylesheet} from './game25GameStylesheet'
import {cellSide, clockText, range5} from './gameRules'

/**
 * The text changes once a second; the shorter tick keeps its lag small, and setting an equal
 * string costs no new drawing.
 */
const CLOCK_TICK_MS = 50

/** The countdown. Its parts stand where those of the game will. */
export function Game25Skeleton({showCounter}: {showCounter: number}) {
  const styles = useStyleSheet(game25GameStylesheet)
  const side = useCellSide()
  // The 0 has the colour of the panel and can't be seen; it holds the height that the clock will
  // take.
  return (
    <Panel tip={<Typography font="HeadingM">Приготовьтесь!</Typography>}>
      <View>
        <Grid renderCell={() => <BlurredNumber size={side} />} />
        <View style={styles.cover}>
          <CountdownDigit value={showCounter} size={side * 3} />
        </View>
      </View>
      <Typography aria-hidden font="BodyXL" color="g100" style={styles.timerContainer}>
        0
      </Typography>
    </Panel>
  )
}

interface NumbersProps {
  /** Row by row. */
  numbers: number[]
  onTap(number: number): void
}

/** The moment the clock started, on the monotonic clock. */
type StartTime = RefObject<number | undefined>

/**
 * The rest holds just numbers and onTap. Passing next on to Numbers would undo its memo, as next
 * changes at each found number.
 */
export function PlayView({next, timerRef, ...grid}: NumbersProps & {next: number; timerRef: StartTime}) {
  const tip = (
    <>
      <Typography font="BodyL">Найдите</Typography>
      <Typography font="HeadingM" testID="game25_next">
        {next}
      </Typography>
    </>
  )
  return (
    <Panel tip={tip}>
      <Numbers {...grid} />
      <Game25Timer timerRef={timerRef} />
    </Panel>
  )
}

/** Drawn once: a found number changes only the prompt. */
const Numbers = memo(function Numbers({numbers, onTap}: NumbersProps) {
  const styles = useStyleSheet(game25GameStylesheet)
  const cells = numbers.map(number => (
    <Pressable
      key={number}
      role="button"
      testID={`game25_cell_${number}`}
      style={styles.cover}
      onPress={() => onTap(number)}
    >
      <Typography font="HeadingM">{number}</Typography>
    </Pressable>
  ))
  // Grid reads the window's width itself, so a resize reaches the cells although Numbers is not
  // drawn again.
  return <Grid renderCell={index => cells[index]} />
})

function Game25Timer({timerRef}: {timerRef: StartTime}) {
  const styles = useStyleSheet(game25GameStylesheet)
  const [text, setText] = useState('0')
  // A child's effects run before its parent's, so this ticker is set before the start time is;
  // until then the text stays 0.
  useEffect(() => {
    const ticker = setInterval(() => {
      if (timerRef.current !== undefined) setText(clockText(performance.now() - timerRef.current))
    }, CLOCK_TICK_MS)
    return () => clearInterval(ticker)
  }, [timerRef])

  return (
    <Typography font="BodyXL" color="g450" testID="game25_clock" style={styles.timerContainer}>
      {text}
    </Typography>
  )
}

function Panel({tip, children}: PropsWithChildren<{tip: ReactNode}>) {
  const styles = useStyleSheet(game25GameStylesheet)
  return (
    <BottomFrame style={[useStyleSheet(game25CommonStylesheet).panel, styles.screenContainer]}>
      <View style={styles.tipContainer}>{tip}</View>
      {children}
    </BottomFrame>
  )
}

function Grid({renderCell}: {renderCell(index: number): ReactNode}) {
  const styles = useStyleSheet(game25GameStylesheet)
  const side = useCellSide()
  const corners = new Map<number, object>([
    [0, styles.blockTL],
    [4, styles.blockTR],
    [20, styles.blockBL],
    [24, styles.blockBR],
  ])
  // Laid out by columns while indexes go row by row: column 1 holds 1, 6, 11, 16 and 21. The
  // corners are therefore 0, 4, 20 and 24.
  return (
    <View style={styles.blocks}>
      {range5.map(column => (
        <View key={column}>
          {range5
            .map(row => row * range5.length + column)
            .map(index => (
              <View key={index} style={[styles.block, {width: side, height: side}, corners.get(index)]}>
                {renderCell(index)}
              </View>
            ))}
        </View>
      ))}
    </View>
  )
}

const useCellSide = () => cellSide(useWindowDimensions().width)
