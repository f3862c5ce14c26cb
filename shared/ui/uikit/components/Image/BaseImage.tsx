/*
 * Puts a picture into a clipping box, with an optional cover drawn after it. The host styles the
 * box, while the other props go to the picture.
 */
import type {ComponentType, Ref} from 'react'
import {type ImageProps, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Picture} from '~/platform/picture'

export interface BoxedPictureProps extends Omit<ImageProps, 'style'> {
  /** Sizes and shapes the box; the picture fills it. */
  style?: StyleProp<ViewStyle>
  /**
   * Of the box, not of the picture in it.
   */
  ref?: Ref<View>
}

interface Props extends BoxedPictureProps {
  /** Lies over the picture. */
  SkeletonComponent?: ComponentType
}

export function BaseImage({style, ref, SkeletonComponent, ...rest}: Props) {
  return (
    <View ref={ref} style={[styles.box, style]}>
      <Picture {...rest} style={styles.picture} />
      {SkeletonComponent && <SkeletonComponent />}
    </View>
  )
}

/**
 * The clipping is what gives the picture the rounded corners of the box.
 */
const styles = StyleSheet.create({
  box: {position: 'relative', overflow: 'hidden'},
  picture: {width: '100%', height: '100%'},
})
