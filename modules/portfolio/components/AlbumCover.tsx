/*
 * Turns an album's cover address into a picture that fills a rounded, clipped frame, whose grey
 * shows through wherever no picture is drawn.
 */
import {resolveUrlWithoutProtocol} from '@vandro/utils'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {StoredPhoto} from '~/shared/ui/uikit-rke/pictures/StoredPhoto'
import {DEFAULT_BORDER_RADIUS} from '~/shared/ui/uikit-rke/styles/constants'

const SIDE = 40

interface Props {
  uri?: string
  /**
   * Goes only to the picture. The frame stays 40 by 40 until `style` overrides it, so a larger
   * cover needs both.
   */
  width?: number
  style?: StyleProp<ViewStyle>
}

/** The cover beside an album's name, unless it gets another size. An album without one gets a grey box. */
export function AlbumCover({uri, width = SIDE, style}: Props) {
  const address = resolveUrlWithoutProtocol(uri)
  return (
    <View style={[styles.frame, style]}>
      {!!address && <StoredPhoto uri={address} width={width} resizeMode="cover" style={styles.picture} />}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {
    width: SIDE,
    height: SIDE,
    overflow: 'hidden',
    borderRadius: DEFAULT_BORDER_RADIUS,
    backgroundColor: COLORS.g200,
  },
  picture: {width: '100%', height: '100%'},
})
