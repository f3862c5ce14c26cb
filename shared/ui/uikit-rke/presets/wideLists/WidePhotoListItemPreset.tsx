/*
 * Lays photos out as a sideways list of square cards, the last of which can stand for the whole
 * list.
 */
import {StyleSheet} from 'react-native'
import {PictureCard} from './PictureCard'
import {WideList} from './WideList'

interface Props {
  photos: readonly {url: string}[]
  enableOverlayOnLastPhoto?: boolean
  onPhotoPress?: (position: number, hasOverlay: boolean) => void
}

export function WidePhotoListItemPreset({photos, enableOverlayOnLastPhoto = false, onPhotoPress}: Props) {
  return (
    <WideList>
      {photos.map(({url}, position) => {
        // The flag goes to `onPhotoPress` too, so the owner can tell a press on the last photo
        // from one on the overlay.
        const hasOverlay = enableOverlayOnLastPhoto && position === photos.length - 1
        // The position keeps a photo that occurs twice from sharing a key.
        const key = `${position}${url}`
        return (
          <PictureCard
            key={key}
            uri={url}
            style={styles.photo}
            overlay={hasOverlay ? 'Все фото' : undefined}
            onPress={() => onPhotoPress?.(position, hasOverlay)}
          />
        )
      })}
    </WideList>
  )
}

const styles = StyleSheet.create({photo: {width: 110, height: 110}})
