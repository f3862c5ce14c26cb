import {watchLeaving} from '@vandro/rke-navigation/useIsScreenCovered'
import {BottomMenu} from '~/shared/ui/uikit/components/BottomMenu/BottomMenu'
import {MenuItemIcon} from '~/shared/ui/uikit/components/BottomMenu/MenuItemIcon'
import type {PickedFile} from '~/shared/ui/uikit/components/ImagePickers/pickedFile'
import {launchCamera, takeMultipleImagesFromLibrary} from '~/shared/ui/uikit/components/ImagePickers/pickers'
import {Icon24Camera, Icon24Upload} from '~/shared/ui/uikit/icons'
import {PortfolioAnalytics} from '../portfolioAnalytics'

interface Props {
  isVisible: boolean
  onClose(): void
  /** Never gets an empty list. */
  onNewPhotoChosen(files: PickedFile[]): void
}

/** Takes new photos from the phone's library or camera. It stays open while a picker runs, and after its failure. */
export function AddActionsBottomMenu({isVisible, onClose, onNewPhotoChosen}: Props) {
  /** Photos may come when he has gone on to something else. */
  function handOverHere() {
    const hasLeft = watchLeaving()
    return (files: PickedFile[]) => {
      if (hasLeft()) return
      onClose()
      if (files.length > 0) onNewPhotoChosen(files)
    }
  }

  const items = [
    {
      id: 'library',
      title: 'Загрузить из галереи',
      leftComponent: <MenuItemIcon as={Icon24Upload} />,
      onPress() {
        PortfolioAnalytics.PortfolioAddFromDevice({portfolio_file_type: 'image'})
        void takeMultipleImagesFromLibrary(handOverHere())
      },
    },
    {
      id: 'camera',
      title: 'Сделать фото',
      leftComponent: <MenuItemIcon as={Icon24Camera} />,
      onPress() {
        PortfolioAnalytics.PortfolioAddTakePhoto({portfolio_file_type: 'image'})
        const handOver = handOverHere()
        launchCamera(file => handOver([file]))
      },
    },
  ]
  return <BottomMenu isVisible={isVisible} items={items} onClose={onClose} />
}
