import {useEffect, useState} from 'react'
import {Image, View} from 'react-native'
import {Button, createStyleSheet, Typography, useStyleSheet, useWindowInsets} from '~/shared/ui/uikit'
import {ProgressFigure} from './ProgressFigure'
import {SKIP_AFTER_MS} from './timings'
import {useScriptedProgress} from './useScriptedProgress'

const logo: number = require('~/shared/ui/uikit-rke/pictures/images/splashLogo.png')

const EDGE = 16

interface Props {
  finishing: boolean
  onSkip(): void
}

/** Shown while a mandatory update is downloaded. When that takes long, it lets the specialist go on without it. */
export function AnimatedSplash({finishing, onSkip}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {top, bottom} = useWindowInsets()
  const {fraction, percent} = useScriptedProgress(finishing)
  const [isSlow, setSlow] = useState(false)

  useEffect(() => {
    if (finishing) return
    const timer = setTimeout(() => setSlow(true), SKIP_AFTER_MS)
    return () => clearTimeout(timer)
  }, [finishing])

  return (
    <View style={styles.screen}>
      <Image source={logo} resizeMode="contain" style={[styles.logo, {top: top + EDGE}]} />
      <View style={styles.block}>
        <Typography font="HeadingS" style={styles.title}>
          {isSlow ? 'Это дольше,\nчем мы думали' : 'Загружаем\nобновления'}
        </Typography>
        <ProgressFigure fraction={fraction} />
        <Typography font="BodyXL" color="g500">
          {`${percent}%`}
        </Typography>
      </View>
      {isSlow && (
        <View style={[styles.skip, {bottom: bottom + EDGE}]}>
          <Button variant="primaryDark" fullWidth onPress={onSkip}>
            В следующий раз
          </Button>
        </View>
      )}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  screen: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: theme.colors.g100},
  logo: {position: 'absolute', width: 152, height: 28},
  block: {width: 200, height: 248, alignItems: 'center', justifyContent: 'space-between'},
  title: {textAlign: 'center'},
  skip: {position: 'absolute', left: EDGE, right: EDGE},
}))
