/*
 * Draws up to three photos side by side in a strip of fixed height, each tile taking an equal
 * share of the width. Further photos are neither drawn nor requested.
 */
import {Image, StyleSheet, View} from 'react-native'
import type {Photo} from './fetchOrders'

const SHOWN = 3

/**
 * The size applies to the longer side: 800 by 600 at 620 ends in '-w620.jpg', while a square photo
 * takes 'h'.
 */
const sourceOf = ({host, original, width, height}: Photo, side: number) => ({
  uri: `//${host}${original}-${width > height ? 'w' : 'h'}${side}.jpg`,
})

/** Each photo lies over a small blurred copy of itself, as on the board. */
export function Photos({photos}: {photos: Photo[]}) {
  return (
    <View style={styles.strip}>
      {photos.slice(0, SHOWN).map(photo => (
        <View key={photo.original} style={styles.tile}>
          <Image source={sourceOf(photo, 32)} blurRadius={8} style={StyleSheet.absoluteFill} />
          <Image source={sourceOf(photo, 620)} style={StyleSheet.absoluteFill} />
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  strip: {flexDirection: 'row', gap: 2, height: 185, marginVertical: 4, borderRadius: 16, overflow: 'hidden'},
  tile: {flex: 1, overflow: 'hidden'},
})
