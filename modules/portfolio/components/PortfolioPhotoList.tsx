// No screen reaches this.
import {View} from 'react-native'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {Text} from '~/shared/ui/uikit-rke'
import type {PortfolioPhotoItem} from '../data/records'
import {PHOTO_DELETION_ALERT_CONFIG} from '../editor/deletionAlert'
import type {PhotoEditParams} from '../editor/PhotoEditParams'
import {GALLERY_GRID_MARGIN, GALLERY_NUM_COLUMNS, useTileSide} from '../tiles/grid'
import {PhotoPreview} from '../tiles/PhotoPreview'

/** Makes the tiles smaller than the gallery's, so that three of them fit into the card. */
const DOCUMENTS_GRID_MARGIN = 16

interface Props {
  documents: PortfolioPhotoItem[]
  goToEditPage(params: PhotoEditParams): void
  /** The editor stays open until `closeEditor` is called, and takes no second deletion while a returned promise runs. */
  onSubmitDelete(id: number, closeEditor: () => void): unknown
}

/** The photos of diplomas and certificates. A tap opens one, to be looked at or deleted. */
export function PortfolioPhotoList({documents, goToEditPage, onSubmitDelete}: Props) {
  const styles = useStyleSheet(styleSheet)
  const tile = useTileSide(DOCUMENTS_GRID_MARGIN) + GALLERY_GRID_MARGIN

  const open = (photo: PortfolioPhotoItem) =>
    goToEditPage({
      photos: [photo],
      deleteEnabled: true,
      editEnabled: false,
      deleteAlertConfig: PHOTO_DELETION_ALERT_CONFIG,
      onSubmit: (left, _, closeEditor) => left.length === 0 && onSubmitDelete(photo.id, closeEditor),
    })

  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Text bold header24>
          Фото документов
        </Text>
        <Text>Эти фото увидят клиенты</Text>
      </View>
      {/* Rounded up, or the rounding of the tiles' widths may push the third one into the next row. */}
      <View style={[styles.grid, {width: Math.ceil(tile * GALLERY_NUM_COLUMNS) + 1}]}>
        {documents.map((photo, index) => (
          <PhotoPreview
            key={photo.id}
            item={photo}
            index={index}
            galleryGridMargin={DOCUMENTS_GRID_MARGIN}
            onPress={() => open(photo)}
          />
        ))}
      </View>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  card: {paddingVertical: spaces[5], borderRadius: radii.m, backgroundColor: colors.backgroundPrimary},
  header: {gap: spaces[1], marginBottom: spaces[3], paddingHorizontal: spaces[4]},
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginLeft: spaces[4] - GALLERY_GRID_MARGIN,
  },
}))
