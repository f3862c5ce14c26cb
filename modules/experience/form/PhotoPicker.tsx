import {BottomMenu} from '~/shared/ui/uikit/components/BottomMenu/BottomMenu'
import {MenuItemIcon} from '~/shared/ui/uikit/components/BottomMenu/MenuItemIcon'
import {
  imagePickerLaunchCamera,
  type PickedFile,
  takeMultipleImagesFromLibrary,
} from '~/shared/ui/uikit/components/ImagePickers'
import {Icon24Camera, Icon24Upload} from '~/shared/ui/uikit/icons'
import {DEFAULT_ANIMATION_OUT_TIMING} from '~/shared/ui/uikit-rke'

/** For the eye alone, which sees the menu go before the picker comes. An iPhone's windows wait for each other anyway. */
const MENU_CLOSING_MS = DEFAULT_ANIMATION_OUT_TIMING + 100

interface Props {
  isVisible: boolean
  onClose(): void
  onNewPhotoChosen(file: PickedFile): void
}

export function PhotoPicker({isVisible, onClose, onNewPhotoChosen}: Props) {
  const afterClosing = (pick: () => unknown) => () => {
    onClose()
    setTimeout(pick, MENU_CLOSING_MS)
  }

  const items = [
    {
      id: 1,
      title: 'Загрузить из галереи',
      leftComponent: <MenuItemIcon as={Icon24Upload} />,
      onPress: afterClosing(() =>
        takeMultipleImagesFromLibrary(([file]) => file && onNewPhotoChosen(file), {maxFiles: 1}),
      ),
    },
    {
      id: 2,
      title: 'Сделать фото',
      leftComponent: <MenuItemIcon as={Icon24Camera} />,
      onPress: afterClosing(() => imagePickerLaunchCamera(onNewPhotoChosen, {cameraType: 'back'})),
    },
  ]
  return <BottomMenu isVisible={isVisible} onClose={onClose} items={items} />
}
