/*
 * Lays a message's images out as an album: composeAlbum splits them into lines, and a line gives
 * its tiles a height limit that depends on how many share it. A tile gets its width from gridBasis
 * and its height from an invisible box with the picture's ratio, while the picture itself is
 * stretched over the tile. Until the picture has loaded it is blurred under a veil with a spinner.
 */
import {memo, useCallback, useMemo, useState} from 'react'
import {type GestureResponderEvent, Pressable, StyleSheet, View} from 'react-native'
import {type AlbumPicture, composeAlbum, type MessageImage} from '~/libs/chat-widget-core'
import {resolveImageSource} from '../options/addresses'
import {useOptions} from '../options/options'
import {Spinner} from '../primitives/Spinner'

type OnImagePress = (image: MessageImage, event: GestureResponderEvent) => void

interface Props {
  images: MessageImage[]
  onImagePress?: OnImagePress
}

const LOWEST = 120

/**
 * LOWEST is also the tile's minHeight, so a lone wide picture and the tiles of a line of three are
 * exactly 120 high. A lone picture with a ratio of 1 or less may grow to 300, and two in a line to
 * 160.
 */
function getLineMaxHeight(count: number, aspectRatio: number) {
  if (count === 1) return aspectRatio > 1 ? LOWEST : 300
  return count === 3 ? LOWEST : 160
}

export const MediaAlbum = memo(function MediaAlbum({images, onImagePress}: Props) {
  const lines = useMemo(() => composeAlbum(images), [images])
  return (
    <View style={styles.album}>
      {lines.map((line, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a line is nothing but its place.
          key={`line-${index}`}
          style={[
            styles.line,
            index === 0 && styles.firstLine,
            index === lines.length - 1 && styles.lastLine,
          ]}
        >
          {line.map(image => (
            <MediaTile
              key={image.$key}
              image={image}
              maxHeight={getLineMaxHeight(line.length, image.aspectRatio)}
              onPress={onImagePress}
            />
          ))}
        </View>
      ))}
    </View>
  )
})

interface TileProps {
  image: AlbumPicture<MessageImage>
  maxHeight: number
  onPress?: OnImagePress
}

const MediaTile = memo(function MediaTile({image, maxHeight, onPress}: TileProps) {
  const {ImageRenderer} = useOptions().swap
  // Turns false once and stays so while the tile is mounted.
  const [isLoading, setLoading] = useState(true)
  const onLoad = useCallback(() => setLoading(false), [])
  // Keeps its result when onLoad makes the tile render again.
  const source = useMemo(() => resolveImageSource(image.previewUrl), [image.previewUrl])

  return (
    <Pressable
      testID="message_picture"
      disabled={!onPress}
      onPress={event => onPress?.(image, event)}
      style={[styles.tile, {flexBasis: image.gridBasis, width: image.gridBasis, maxHeight}]}
    >
      {/* The ratio is not the tile's own: its limits of height would then limit its width too. */}
      <View style={{width: '100%', aspectRatio: image.aspectRatio || 1}} />
      <ImageRenderer
        id={image._id}
        source={source}
        blurRadius={isLoading ? 2 : 0}
        resizeMode="cover"
        contentFit="cover"
        style={styles.picture}
        onLoad={onLoad}
      />
      {/* It also stays over a picture that can't be loaded, which a press still opens in the viewer. */}
      {isLoading && (
        <View style={[StyleSheet.absoluteFill, styles.veil]}>
          <Spinner color="g450" />
        </View>
      )}
    </Pressable>
  )
})

/**
 * The lines clip their tiles, or the pictures would cover the rounded corners. A single line is
 * first and last at once and gets both pairs of corners.
 */
const styles = StyleSheet.create({
  album: {width: '100%', padding: 2, gap: 2},
  line: {width: '100%', flexDirection: 'row', gap: 2, overflow: 'hidden'},
  firstLine: {borderTopLeftRadius: 18, borderTopRightRadius: 18},
  lastLine: {borderBottomLeftRadius: 8, borderBottomRightRadius: 8},
  tile: {flexGrow: 1, flexShrink: 1, minHeight: LOWEST, minWidth: 70, overflow: 'hidden'},
  picture: {position: 'absolute', width: '100%', height: '100%'},
  veil: {alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(255, 255, 255, 0.75)'},
})
