/*
 * Builds the bottom sheet of album actions from the callbacks it is given and keeps no state of
 * its own. Selecting, adding photos and deleting close the sheet first and then act, while sharing
 * closes it through the promise that `share` returns. Without a `share` callback that entry is
 * left out.
 */
import {BottomMenu} from '~/shared/ui/uikit/components/BottomMenu/BottomMenu'
import {MenuItemIcon} from '~/shared/ui/uikit/components/BottomMenu/MenuItemIcon'
import {
  Icon24CheckCircle,
  Icon24ImagePlus,
  Icon24Share,
  Icon24Trash,
  type SizedIcon,
} from '~/shared/ui/uikit/icons'
import type {AlbumActions} from './useAlbumActions'

/**
 * The title doubles as the id, so two entries of one menu must not have the same title.
 */
const item = (title: string, icon: SizedIcon, onPress: () => void) => ({
  id: title,
  title,
  leftComponent: <MenuItemIcon as={icon} />,
  onPress,
})

interface Props {
  isVisible: boolean
  actions: AlbumActions
  onClose(): void
}

/** The menu of an album that exists. */
export function AlbumMenu({
  isVisible,
  actions: {startSelecting, addPhotos, share, askToDelete},
  onClose,
}: Props) {
  // The owner's open flag is cleared before the action shows an alert or navigates.
  const afterClosing = (action: () => void) => () => {
    onClose()
    action()
  }
  const items = [
    item('Выбрать фото', Icon24CheckCircle, afterClosing(startSelecting)),
    item('Добавить фото', Icon24ImagePlus, afterClosing(addPhotos)),
    // The menu stays until the share sheet is done.
    ...(share ? [item('Поделиться альбомом', Icon24Share, () => void share().then(onClose))] : []),
    item('Удалить альбом', Icon24Trash, afterClosing(askToDelete)),
  ]
  return <BottomMenu isVisible={isVisible} title="Управлять альбомом" items={items} onClose={onClose} />
}
