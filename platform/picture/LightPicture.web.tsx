import {type ColorValue, StyleSheet} from 'react-native'
import {unstable_createElement as createElement} from 'react-native-web'
import type {LightPicture as Contract} from './contract'

/** The toolkit's picture is three elements, a filter for its tint, and is drawn again twice while it loads. */
export const LightPicture: Contract = ({source: {uri}, resizeMode, blurRadius, style, testID, onError}) => {
  const {tintColor, ...box} = StyleSheet.flatten(style) ?? {}
  return createElement('img', {
    src: uri,
    alt: '',
    decoding: 'async',
    draggable: false,
    testID,
    onError,
    style: [
      styles.picture,
      styles[resizeMode],
      box,
      tintColor && tinted(uri, tintColor),
      blurRadius && {filter: `blur(${blurRadius}px)`},
    ],
  })
}

/** The picture itself is moved out of sight, and its shape is cut out of the colour. */
const tinted = (uri: string, color: ColorValue) => ({
  objectPosition: '-9999px',
  backgroundColor: color,
  maskImage: `url(${JSON.stringify(uri)})`,
  maskSize: 'contain',
  maskPosition: 'center',
  maskRepeat: 'no-repeat',
})

const styles = StyleSheet.create({
  picture: {position: 'relative', flexShrink: 0, userSelect: 'none'},
  cover: {objectFit: 'cover'},
  contain: {objectFit: 'contain'},
  stretch: {objectFit: 'fill'},
})
