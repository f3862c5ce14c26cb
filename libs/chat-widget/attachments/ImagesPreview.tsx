/*
 * Draws a message's photos as a horizontal strip of tiles. A press hands the photo's address to
 * the host's viewer, if it has one, and the close button runs the item's own removal.
 */
import {memo} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import {AttachFiles} from '~/shared/ui/uikit'
import {resolveImageSource} from '../options/addresses'
import {useHandlers} from '../options/handlers'

/**
 * Hides where a photo comes from: for a picked file `remove` also deletes the picker's copy, for a
 * kept image it only drops it from the list.
 */
export interface PreviewItem {
  key: string
  uri: string
  remove(): void
}

/** The strip of attached photos above the input. */
export const ImagesPreview = memo(function ImagesPreview({
  images,
  canRemove,
}: {
  images: PreviewItem[]
  canRemove: boolean
}) {
  const {messageImageViewHandler} = useHandlers()
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      style={styles.strip}
      contentContainerStyle={styles.tiles}
    >
      {images.map(({key, uri, remove}) => (
        <AttachFiles
          key={key}
          type="preview"
          size="s"
          imgPreview={resolveImageSource(uri)}
          hasCloseButton={canRemove}
          onClose={remove}
          onPress={() => messageImageViewHandler?.({url: uri})}
        />
      ))}
    </ScrollView>
  )
})

/**
 * A scroll view grows by default. Without `flexGrow: 0` the strip could take more height than its
 * tiles need.
 */
const styles = StyleSheet.create({
  strip: {flexGrow: 0},
  tiles: {gap: 8, paddingVertical: 8, paddingHorizontal: 20},
})
