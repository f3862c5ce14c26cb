import memoize from 'lodash/memoize'
import {useState} from 'react'
import {type ImageErrorEvent, StyleSheet, type ViewStyle} from 'react-native'
import {unstable_createElement as createElement} from 'react-native-web'
import type {LightPicture as Contract} from './contract'

const BACKGROUND_SIZES = {cover: 'cover', contain: 'contain', stretch: '100% 100%'}

/**
 * The toolkit's picture is three elements, a filter for its tint, and is drawn again twice while it loads. This one is
 * a background. It is an `img` only to tell of a failure: each `img` sends a load event through the whole tree.
 */
export const LightPicture: Contract = ({source: {uri}, resizeMode, blurRadius, style, testID, onError}) => {
  const {tintColor, ...box} = StyleSheet.flatten(style) ?? {}
  const look = [
    styles.picture,
    box,
    tintColor
      ? [shapeOf(uri), {backgroundColor: tintColor}]
      : {backgroundImage: urlOf(uri), backgroundSize: BACKGROUND_SIZES[resizeMode]},
    blurRadius && {filter: `blur(${blurRadius}px)`},
  ]
  return onError ? (
    <WatchedPicture key={uri} uri={uri} testID={testID} style={look} onError={onError} />
  ) : (
    createElement('span', {testID, style: look})
  )
}

interface WatchedProps {
  uri: string
  testID?: string
  style: unknown[]
  onError(event: ImageErrorEvent): void
}

/** A failed `img` would show the browser's sign of a broken picture. */
function WatchedPicture({uri, onError, ...props}: WatchedProps) {
  const [hasFailed, setHasFailed] = useState(false)
  if (hasFailed) return createElement('span', props)
  function fail(event: ImageErrorEvent) {
    setHasFailed(true)
    onError(event)
  }
  return createElement('img', {...props, src: uri, alt: '', draggable: false, onError: fail})
}

const urlOf = (uri: string) => `url(${JSON.stringify(uri)})`

/**
 * Cuts the picture's shape out of a colour. One rule for all who show it, so that its file is looked up once. A browser
 * never asks again for the file of a rule, so after a failure each element that is drawn has a style of its own.
 */
const shapeOf = memoize((uri: string) => {
  const shape = {maskImage: urlOf(uri)} as ViewStyle
  const {rule} = StyleSheet.create({rule: {...shape}})
  const file = new Image()
  // As for a mask, or there would be two requests.
  file.crossOrigin = 'anonymous'
  file.onerror = () => shapeOf.cache.set(uri, shape)
  file.src = uri
  return rule
})

const picture: object = {
  display: 'inline-block',
  position: 'relative',
  flexShrink: 0,
  userSelect: 'none',
  backgroundPosition: 'center',
  backgroundRepeat: 'no-repeat',
  maskSize: 'contain',
  maskPosition: 'center',
  maskRepeat: 'no-repeat',
  // An `img` shows the background too, and its own picture is moved out of sight.
  objectPosition: '-9999px',
}

const styles = StyleSheet.create({picture})
