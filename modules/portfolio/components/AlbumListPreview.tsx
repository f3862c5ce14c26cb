/*
 * Shows albums as a column of rows in the order given, each with its cover, name and size. Opening
 * an album is done here by navigation, while removal is only reported to the caller by id. The
 * list keeps no state, so a row goes away when the caller passes other albums.
 */
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {View} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {Icon} from '~/shared/ui/uikit/icons'
import {DEFAULT_HIT_SLOP} from '~/shared/ui/uikit-rke'
import type {PfileAlbum} from '../data/records'
import {AlbumCover} from './AlbumCover'
import {AlbumLabel} from './AlbumLabel'

interface Props {
  /**
   * The ids key the rows and must be unique. A row's size is the length of `pfileIds`, so an album
   * with no photos reads "0 фото".
   */
  albums: PfileAlbum[]
  /** With it each row ends with a cross. */
  onPressRemoveAlbum?(albumId: string): void
}

/** Rows of albums; a press opens the album. */
export function AlbumListPreview({albums, onPressRemoveAlbum}: Props) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.list}>
      {albums.map(({id, name, preview, pfileIds}) => (
        <TouchableOpacity
          key={id}
          testID="album_row"
          style={styles.row}
          onPress={() => rkeNavigation.goTo(NAVIGATION.PortfolioAlbum, {albumId: id})}
        >
          <AlbumCover uri={preview} />
          <View style={styles.label}>
            <AlbumLabel name={name} photoCount={pfileIds.length} />
          </View>
          {onPressRemoveAlbum && (
            <TouchableOpacity
              accessibilityLabel={`Убрать из альбома «${name}»`}
              hitSlop={DEFAULT_HIT_SLOP}
              onPress={() => onPressRemoveAlbum(id)}
            >
              <Icon name="xClose" size={24} />
            </TouchableOpacity>
          )}
        </TouchableOpacity>
      ))}
    </View>
  )
}

/**
 * The label takes the width left by the cover and the cross, which keeps the cross at the row's
 * end.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  list: {gap: spaces[1]},
  row: {flexDirection: 'row', alignItems: 'center', gap: spaces[2], paddingVertical: spaces[1]},
  label: {flex: 1},
}))
