/*
 * Turns the albums in the store into rows of a bottom menu and adds a last row for a new album. A
 * press only reports the album's id or the wish for a new one; linking photos and moving to
 * another screen are left to the caller.
 */
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {BottomMenu} from '~/shared/ui/uikit/components/BottomMenu/BottomMenu'
import {MenuItemIcon} from '~/shared/ui/uikit/components/BottomMenu/MenuItemIcon'
import {Icon24Plus} from '~/shared/ui/uikit/icons'
import {AlbumCover} from '../components/AlbumCover'
import {AlbumLabel} from '../components/AlbumLabel'
import {getAlbums} from '../data/selectors'

interface Props {
  isVisible: boolean
  /** The menu stays open. */
  onSelectAlbum(albumId: string): void
  onCreateAlbum(): void
  onClose(): void
}

/** The albums into which the selected photos can go. */
export function AddToAlbumBottomMenu({isVisible, onSelectAlbum, onCreateAlbum, onClose}: Props) {
  const albumRows = useAppSelector(getAlbums).map(({id, name, preview, pfileIds}) => ({
    id,
    leftComponent: <AlbumCover uri={preview} />,
    title: <AlbumLabel name={name} photoCount={pfileIds.length} />,
    onPress: () => onSelectAlbum(id),
  }))
  const newAlbumRow = {
    id: 'new',
    leftComponent: <MenuItemIcon as={Icon24Plus} />,
    title: 'Добавить в новый альбом',
    onPress() {
      // Closes first, as `onSelectAlbum` does not need but this row does: the caller's handler
      // goes to another screen, and the menu would stay open behind it.
      onClose()
      onCreateAlbum()
    },
  }
  return (
    <BottomMenu
      title="Добавить в альбом"
      isVisible={isVisible}
      items={[...albumRows, newAlbumRow]}
      onClose={onClose}
    />
  )
}
