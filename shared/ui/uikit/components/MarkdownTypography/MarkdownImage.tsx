/*
 * Shows a markdown picture in a full-width row, 136 high or, with `autosize`, in the picture's own
 * proportions. The normalized address goes to useImageSize, whose `isLoaded` chooses between the
 * loader and the image.
 */
import {normalizeUri} from '@vandro/utils'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {useImageSize} from '../../hooks/useImageSize'
import {Image} from '../Image/Image'
import {Loader} from '../Loader/Loader'
import {getAspectRatio} from './markdownPictures'

interface Props {
  src: string
  /** Takes the picture's own proportions in place of a fixed height. */
  autosize?: boolean
  style?: StyleProp<ViewStyle>
}

export function MarkdownImage({src, autosize = false, style}: Props) {
  const uri = normalizeUri(src)
  const {size, isLoaded} = useImageSize(uri, {enabled: autosize})
  // A picture of 400 by 200 gives 2, half as high as it is wide. A size of 0 by 0 gives 1, so the
  // loader then stands in a square.
  const proportions = {aspectRatio: getAspectRatio(size.width, size.height)}
  // The caller's style comes last and can override the height or the proportions.
  return (
    <View style={[styles.row, autosize ? proportions : styles.fixedHeight, style]}>
      {isLoaded ? (
        <Image
          source={{uri}}
          resizeMode="contain"
          hasSkeleton
          style={autosize ? proportions : styles.filling}
        />
      ) : (
        <View style={[styles.loading, proportions]}>
          <Loader color="decorMono1" />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {width: '100%', flexDirection: 'row', justifyContent: 'center'},
  fixedHeight: {height: 136},
  filling: {width: '100%', height: '100%'},
  loading: {width: '100%', alignItems: 'center', justifyContent: 'center'},
})
