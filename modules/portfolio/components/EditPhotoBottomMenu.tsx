// No screen reaches this: the photo editor deletes by the button in its header.
import {BottomMenu} from '~/shared/ui/uikit/components/BottomMenu/BottomMenu'
import {MenuItemIcon} from '~/shared/ui/uikit/components/BottomMenu/MenuItemIcon'
import {Icon24Trash} from '~/shared/ui/uikit/icons'

interface Props {
  isVisible: boolean
  onClose(): void
  onDelete(): void
}

export function EditPhotoBottomMenu({onDelete, ...props}: Props) {
  const item = {
    id: 'delete',
    title: 'Удалить',
    leftComponent: <MenuItemIcon as={Icon24Trash} />,
    onPress: onDelete,
  }
  return <BottomMenu {...props} items={[item]} />
}
