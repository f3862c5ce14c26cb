// No screen reaches this: the photo editor shows uploads by `UploadingPhotosGrid`.
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import {NBSP, plural} from '@vandro/utils'
import {type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Picture} from '~/platform/picture'
import {Icon} from '~/shared/ui/uikit/icons/Icon'
import {AnimatedDots, NativeTouchable, Text} from '~/shared/ui/uikit-rke'
import {Tokens} from '~/shared/ui/uikit-rke/tokens'
import {useTileSide} from './grid'
import {loadingImageStyles} from './loadingImageStyles'
import {tileStyles} from './PhotoPreview'

/**
 * `LOADING` has no entry because moving dots stand for it. The tile must therefore test for that
 * state before it reads this table, and a new state needs either an entry here or a branch of its
 * own.
 */
const CAPTIONS = {
  [LoadingState.UNKNOWN]: {icon: 'pencil', text: 'Добавить услуги'},
  [LoadingState.ERROR]: {icon: 'refresh', text: 'Повторить загрузку'},
  [LoadingState.SUCCESS]: {icon: 'check', text: `Фото добавлено в${NBSP}анкету`},
}

interface Props {
  source: ImageSourcePropType
  state: LoadingState
  /**
   * Counts only in the `UNKNOWN` state: 2 replaces the veil and its pencil with a small label, "2
   * услуги", while 0 keeps the invitation to add services.
   */
  servicesCount?: number
  /**
   * The same handler serves every state and isn't told which one it is, so the caller has to
   * choose between, say, a retry and the choice of services.
   */
  onPress(): void
  /**
   * Applied after the frame's own size, so it can override that, but the picture inside keeps the
   * computed side.
   */
  style?: StyleProp<ViewStyle>
}

/** A tile that tells how far the upload of its photo is. */
export function MultistatePhotoPreview({source, state, servicesCount = 0, onPress, style}: Props) {
  const side = useTileSide()
  const size = {width: side, height: side}
  return (
    <View style={[tileStyles.frame, size, style]}>
      <NativeTouchable onPress={onPress}>
        <Picture source={source} style={size} />
      </NativeTouchable>
      {state === LoadingState.UNKNOWN && servicesCount > 0 ? (
        <View style={styles.label}>
          <Text style={loadingImageStyles.textOverlay}>
            {`${servicesCount} ${plural(servicesCount, 'услуга', 'услуги', 'услуг')}`}
          </Text>
        </View>
      ) : (
        <View style={[loadingImageStyles.activity, styles.veil]}>
          {state === LoadingState.LOADING ? (
            <AnimatedDots dotStyle={styles.dot} />
          ) : (
            <>
              <Icon name={CAPTIONS[state].icon} size={24} color={Tokens.color.g100} />
              <Text style={[loadingImageStyles.textOverlay, styles.caption]}>{CAPTIONS[state].text}</Text>
            </>
          )}
        </View>
      )}
    </View>
  )
}

/**
 * The label and the veil are drawn after the touchable and outside it. `pointerEvents: 'none'`
 * lets a tap on them reach the picture below; without it the covered area would not respond.
 */
const styles = StyleSheet.create({
  label: {position: 'absolute', left: 8, bottom: 8, pointerEvents: 'none'},
  veil: {padding: 12, backgroundColor: Tokens.color.blackAlpha40, pointerEvents: 'none'},
  caption: {marginTop: 8, textAlign: 'center'},
  dot: {backgroundColor: Tokens.color.g100},
})
