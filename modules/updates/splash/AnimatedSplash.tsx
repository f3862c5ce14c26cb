/*
 * Draws the waiting screen of an update: a title, the filling figure, the percentage and the logo.
 * useScriptedProgress supplies the progress, while a timer here marks the wait as slow, which
 * changes the title and adds the skip button. What skipping does is left to the parent.
 */
import {useEffect, useState} from 'react'
import {Image, View} from 'react-native'
import {Button, createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {FreeArea} from '~/shared/ui/uikit/layout'
import {ProgressFigure} from './ProgressFigure'
import {SKIP_AFTER_MS} from './timings'
import {useScriptedProgress} from './useScriptedProgress'

/**
 * In React Native a required picture is a number that refers to the bundled asset.
 */
const logo: number = require('~/shared/ui/uikit-rke/pictures/images/splashLogo.png')

const EDGE = 16

interface Props {
  finishing: boolean
  onSkip(): void
}

/** Shown while a mandatory update is downloaded. When that takes long, it lets the specialist go on without it. */
export function AnimatedSplash({finishing, onSkip}: Props) {
  const styles = useStyleSheet(styleSheet)
  // The figure takes fraction as a shared value and can follow it without a render; percent is
  // plain text and needs one.
  const {fraction, percent} = useScriptedProgress(finishing)
  const [isSlow, setSlow] = useState(false)

  // If finishing turns true within the ten seconds, the cleanup clears the timer and the button
  // does not turn up at the last moment. Once isSlow is set it stays set, finishing or not.
  useEffect(() => {
    if (finishing) return
    const timer = setTimeout(() => setSlow(true), SKIP_AFTER_MS)
    return () => clearTimeout(timer)
  }, [finishing])

  return (
    <View style={styles.screen}>
      <View style={styles.block}>
        <Typography font="HeadingS" style={styles.title}>
          {isSlow ? 'Это дольше,\nчем мы думали' : 'Загружаем\nобновления'}
        </Typography>
        <ProgressFigure fraction={fraction} />
        <Typography font="BodyXL" color="g500">
          {`${percent}%`}
        </Typography>
      </View>
      <FreeArea style={styles.edges}>
        <Image source={logo} resizeMode="contain" style={styles.logo} />
        {isSlow && (
          <View style={styles.skip}>
            <Button variant="primaryDark" fullWidth onPress={onSkip}>
              В следующий раз
            </Button>
          </View>
        )}
      </FreeArea>
    </View>
  )
}

/**
 * minHeight lets the block grow with larger text. skip stretches against the centred alignment, or
 * its full-width button would have no width to fill.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  screen: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: theme.colors.g100},
  edges: {padding: EDGE, alignItems: 'center', justifyContent: 'space-between'},
  logo: {width: 152, height: 28},
  block: {width: 200, minHeight: 248, alignItems: 'center', justifyContent: 'space-between'},
  title: {textAlign: 'center'},
  skip: {alignSelf: 'stretch'},
}))
