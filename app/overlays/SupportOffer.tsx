/*
 * Draws the content of a bottom sheet that says something has broken and offers to write to
 * support. It keeps no state and closes nothing itself: its one button calls `onWrite`, and what
 * follows is up to the caller.
 */
import {Image} from 'react-native'
import {Button} from '~/shared/ui/uikit/components/Button/Button'
import {MicroBottomSheetScrollView} from '~/shared/ui/uikit/components/MicroBottomSheet/scrollables/MicroBottomSheetScrollView'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {BottomFrame} from '~/shared/ui/uikit/insets/BottomFrame'
import {createStyleSheet} from '~/shared/ui/uikit/theme/createStyleSheet'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'

/**
 * React Native turns a required picture into a number, the id of the bundled asset, and `Image`
 * takes that as its source.
 */
const dog: number = require('~/shared/ui/uikit/pictures/dog.png')

export function SupportOffer({onWrite}: {onWrite(): void}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <MicroBottomSheetScrollView>
      <BottomFrame style={styles.offer}>
        <Image source={dog} resizeMode="contain" style={styles.picture} />
        <Typography font="HeadingS" style={styles.text}>
          {'У\u00a0нас что-то сломалось'}
        </Typography>
        <Typography color="textSecondary" style={styles.text}>
          {'Попробуйте ещё раз позже или напишите в\u00a0поддержку'}
        </Typography>
        <Button variant="secondary" style={styles.button} onPress={onWrite}>
          Написать в поддержку
        </Button>
      </BottomFrame>
    </MicroBottomSheetScrollView>
  )
}

/**
 * In `offer` the side-specific `paddingBottom` wins over `padding`, so the top and sides get
 * `spaces[6]` and the bottom the `spaces[4]`.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  offer: {gap: spaces[2], padding: spaces[6], paddingBottom: spaces[4]},
  picture: {width: 164, height: 128, alignSelf: 'center', marginBottom: spaces[4]},
  text: {textAlign: 'center'},
  button: {width: '100%', marginTop: spaces[4]},
}))
