/*
 * Draws a pressable card with a picture behind its content. The layers follow the order of the
 * markup: the picture, then the children, then the overlay with its label. All of them lie inside
 * one touchable, so a press on the overlay reaches the same `onPress` as a press on the bare
 * picture.
 */
import {Image, StyleSheet, Text, View} from 'react-native'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'
import {StoredPhoto} from '../../pictures/StoredPhoto'
import {GlobalStyles} from '../../styles/GlobalStyles'
import {Typography} from '../../styles/Typography'
import {NativeTouchable, type NativeTouchableProps} from '../../touchables/NativeTouchable'

interface Props extends Pick<NativeTouchableProps, 'style' | 'testID' | 'onPress' | 'children'> {
  uri: string
  /** Of the card, for a photo that the picture host stores in full size. */
  width?: number
  /** The words of a layer over the whole card, which leads to the full list. */
  overlay?: string
}

/**
 * The picture is positioned absolutely and gives the card no size, so the caller's `style` has to.
 * `width` only chooses `StoredPhoto` over a plain `Image` and is passed on to it. The caller's
 * `style` comes after `styles.card` and can override it, and an empty `overlay` draws no layer.
 */
export function PictureCard({uri, width, overlay, style, children, ...rest}: Props) {
  const pictureStyle = [StyleSheet.absoluteFill, styles.picture]
  return (
    <NativeTouchable {...rest} style={[styles.card, style]}>
      {width ? (
        <StoredPhoto uri={uri} width={width} style={pictureStyle} />
      ) : (
        <Image source={{uri}} style={pictureStyle} />
      )}
      {children}
      {overlay ? (
        <View style={[StyleSheet.absoluteFill, GlobalStyles.centeredContent, styles.overlay]}>
          <View style={styles.label}>
            <Text style={styles.words}>{overlay}</Text>
          </View>
        </View>
      ) : null}
    </NativeTouchable>
  )
}

const styles = StyleSheet.create({
  card: {marginRight: 4, borderRadius: 8, overflow: 'hidden'},
  picture: {backgroundColor: TOKENS.colors.g200},
  overlay: {backgroundColor: 'rgba(24,24,24,0.4)'},
  label: {
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: 'rgba(255,255,255,0.6)',
  },
  words: {...Typography.body.m.medium, color: TOKENS.colors.g500},
})
