/*
 * Draws one star image, the main one or either of the small extra ones, in the tint and size it is
 * given.
 */
import type {ImageRequireSource, ImageStyle, StyleProp} from 'react-native'
import {Picture} from '~/platform/picture'

/**
 * The bundler resolves `require` at build time, so each path must be a literal.
 */
const SOURCES: Record<'main' | 'upperExtra' | 'lowerExtra', ImageRequireSource> = {
  main: require('./rateStar.png'),
  upperExtra: require('./additionalRateStarTop.png'),
  lowerExtra: require('./additionalRateStarBottom.png'),
}

interface Props {
  kind?: keyof typeof SOURCES
  /** Without it the picture keeps its own colour. */
  color?: string
  style: StyleProp<ImageStyle>
}

export function StarPicture({kind = 'main', color, style}: Props) {
  const source = SOURCES[kind]
  return (
    <Picture source={source} defaultSource={source} resizeMode="contain" tintColor={color} style={style} />
  )
}
