import {resolveUrlWithoutProtocol} from '@vandro/utils'
import {Image, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {DEFAULT_BORDER_RADIUS} from '~/shared/ui/uikit-rke/styles/constants'

/** The cover beside an album's name, unless `style` gives another size. An album without one gets a grey box. */
export function AlbumCover({uri, style}: {uri?: string; style?: StyleProp<ViewStyle>}) {
  return (
    <View style={[styles.frame, style]}>
      {!!uri && (
        <Image source={{uri: resolveUrlWithoutProtocol(uri)}} resizeMode="cover" style={styles.picture} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {
    width: 40,
    height: 40,
    overflow: 'hidden',
    borderRadius: DEFAULT_BORDER_RADIUS,
    backgroundColor: COLORS.g200,
  },
  picture: {width: '100%', height: '100%'},
})
