/*
 * Shows the kit's moving parts: progress rings, loaders, press scaling, shaking and a carousel.
 * Three independent states drive it. Presses advance the progress shared by both rings and both
 * badges, an action starts the shake, and the carousel reports its current slide to the line of
 * text below it.
 */
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {Badge} from '~/shared/ui/uikit/components/Badge/Badge'
import {GestureTypeProvider} from '~/shared/ui/uikit/components/Button/GestureTypeProvider'
import {Carousel} from '~/shared/ui/uikit/components/Carousel/Carousel'
import {CircularProgress} from '~/shared/ui/uikit/components/CircularProgress/CircularProgress'
import {InfoBlock} from '~/shared/ui/uikit/components/InfoBlock/InfoBlock'
import {LoadingDots} from '~/shared/ui/uikit/components/LoadingDots/LoadingDots'
import {Shake} from '~/shared/ui/uikit/components/Shake/Shake'
import {Spinner} from '~/shared/ui/uikit/components/Spinner/Spinner'
import {TextAction} from '~/shared/ui/uikit/components/TextAction/TextAction'
import {TouchableScale} from '~/shared/ui/uikit/components/TouchableScale/TouchableScale'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {Specimen} from '../Specimen'

/**
 * Keys count from 0 and data from 1, so the first slide has key 0 and shows number 1. The renderer
 * receives only the data.
 */
const SLIDES = Array.from({length: 10}, (_, index) => ({key: String(index), data: index + 1}))

export default function MotionPage() {
  // Each press adds 25 and wraps at 125, so 100 is still reached: 25, 50, 75, 100, 0. Both
  // touchables update the same value, each under its own gesture type.
  const [progress, setProgress] = useState(25)
  // Set by the action and cleared when the shake completes. Without the clearing, a second press
  // would set true again, change nothing and start no new shake.
  const [needShake, setNeedShake] = useState(false)
  // A zero-based index, so the text adds 1 to agree with the number on the slide.
  const [slide, setSlide] = useState(0)
  return (
    <>
      <Specimen title="CircularProgress, Spinner, LoadingDots" inRow>
        <CircularProgress value={progress} color="decorMono5" />
        <CircularProgress value={progress} activeColor="success" strokeWidth={5} clockwise={false} />
        <Spinner width={48} height={48} />
        <LoadingDots color="textPrimary" offColor="textDisabled" />
      </Specimen>
      <Specimen title="TouchableScale: native, gesture" inRow>
        {(['native', 'gesture'] as const).map(type => (
          <GestureTypeProvider key={type} value={type}>
            <TouchableScale testID={type} onPress={() => setProgress(value => (value + 25) % 125)}>
              <Badge size="m">{`Готово ${progress}%`}</Badge>
            </TouchableScale>
          </GestureTypeProvider>
        ))}
      </Specimen>
      <Specimen title="Shake">
        <Shake needShake={needShake} onShakeComplete={() => setNeedShake(false)}>
          <InfoBlock
            variant="error"
            action={<TextAction onPress={() => setNeedShake(true)}>Повторить</TextAction>}
          >
            Неверный код
          </InfoBlock>
        </Shake>
      </Specimen>
      <Specimen title="Carousel">
        <Carousel
          items={SLIDES}
          renderer={number => (
            <InfoBlock title={`Совет ${number}`}>Отвечайте клиентам в первый час</InfoBlock>
          )}
          renderStyle={styles.slide}
          paddingHorizontal={25}
          onSlideChanged={setSlide}
        />
        <Typography>{`Открыт совет ${slide + 1}`}</Typography>
      </Specimen>
    </>
  )
}

const styles = StyleSheet.create({slide: {width: 330}})
