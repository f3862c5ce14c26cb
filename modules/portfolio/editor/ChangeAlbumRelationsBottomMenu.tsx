import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {showSnackbar} from '@vandro/ke-common/store/snackbarQueue'
import {NBSP} from '@vandro/utils'
import {useState} from 'react'
import {BottomMenu, type BottomMenuItem} from '~/shared/ui/uikit/components/BottomMenu/BottomMenu'
import {MenuItemIcon} from '~/shared/ui/uikit/components/BottomMenu/MenuItemIcon'
import {Icon24Check, Icon24Plus} from '~/shared/ui/uikit/icons'
import {getSelectedAlbumIds} from '../albums/getPhotoAlbumLinksDiff'
import {AlbumCover} from '../components/AlbumCover'
import {AlbumLabel} from '../components/AlbumLabel'
import {ALBUMS_PHOTOS_LIMIT, type PfileAlbum} from '../data/records'
import {PortfolioAnalytics} from '../portfolioAnalytics'

const getAlbumOverflowErrorText = (albumName: string, photoCount: number) =>
  `В${NBSP}альбоме «${albumName}» ${photoCount}${NBSP}фото. Больше ${ALBUMS_PHOTOS_LIMIT}${NBSP}добавить нельзя.`

interface Props {
  /** Those that hold the photo start ticked. */
  albums: PfileAlbum[]
  isVisible: boolean
  photoId: number
  isCreatingAlbumAvailable: boolean
  /** Gets the ticks however the menu is closed: there is no cancel. Hide the menu here. */
  onSubmit(albumIds: string[]): void
  onCreateNewAlbumPress(): void
}

/** Where the albums of a photo are ticked. */
export function ChangeAlbumRelationsBottomMenu({isVisible, ...props}: Props) {
  return isVisible && <OpenMenu {...props} />
}

function OpenMenu({
  albums,
  photoId,
  isCreatingAlbumAvailable,
  onSubmit,
  onCreateNewAlbumPress,
}: Omit<Props, 'isVisible'>) {
  const dispatch = useAppDispatch()
  /** What was pressed stays when the albums are reloaded under the open menu. */
  const [pressed, setPressed] = useState<Record<string, boolean>>({})
  const stored = getSelectedAlbumIds(albums, photoId)
  const ticked = albums.map(({id}) => id).filter(id => pressed[id] ?? stored.includes(id))

  function albumItem({id, name, preview, pfileIds}: PfileAlbum): BottomMenuItem {
    const isTicked = ticked.includes(id)
    const others = pfileIds.filter(pfileId => pfileId !== photoId).length
    const isEnabled = isTicked || others < ALBUMS_PHOTOS_LIMIT

    // At the bottom the menu itself would cover it.
    const refuse = () =>
      dispatch(showSnackbar(getAlbumOverflowErrorText(name, others), {hideTimer: true, showOnTop: true}))

    function toggle() {
      setPressed({...pressed, [id]: !isTicked})
      if (isTicked) return
      PortfolioAnalytics.PortfolioFileEditingToAlbumSuccess({
        pfile_id: photoId,
        album_id: id,
        album_name: name,
        portfolio_file_type: 'image',
      })
    }

    return {
      id,
      leftComponent: <AlbumCover uri={preview} />,
      title: <AlbumLabel name={name} photoCount={others + Number(isTicked)} isDimmed={!isEnabled} />,
      rightComponent: isTicked && <Icon24Check testID="album_ticked" />,
      onPress: isEnabled ? toggle : refuse,
    }
  }

  const items = albums.map(albumItem)
  if (isCreatingAlbumAvailable)
    items.push({
      id: 'new',
      title: 'Создать новый альбом',
      leftComponent: <MenuItemIcon as={Icon24Plus} />,
      onPress() {
        onSubmit(ticked)
        // By then the owner has taken the ticks in.
        setTimeout(onCreateNewAlbumPress, 0)
      },
    })

  return <BottomMenu isVisible title="Добавить в альбом" items={items} onClose={() => onSubmit(ticked)} />
}
