/*
 * Lists each entry of R.images with its key as a caption, so a new image appears here without a
 * change to the page.
 */
import {Image, StyleSheet, Text, View} from 'react-native'
import {R} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {Specimen} from '../Specimen'

export default function OlderPicturesPage() {
  return (
    <Specimen title="R.images" inRow>
      {Object.entries(R.images).map(([name, source]) => (
        <View key={name} style={styles.tile}>
          <Image source={source} />
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
    </Specimen>
  )
}

/**
 * The minimum width still lets a tile grow with a wider picture or name.
 */
const styles = StyleSheet.create({
  tile: {minWidth: 56, alignItems: 'center', padding: 2, backgroundColor: COLORS.g280},
  name: {fontSize: 8},
})
