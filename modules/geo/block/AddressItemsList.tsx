/*
 * Lists the addresses of one geo block and decides by the block's code what a press does. In the
 * PREP_ADDRESS block a press goes straight to `onEdit`; elsewhere it opens a bottom menu with an
 * edit and a delete entry. A deletion is queued through `savesOf`, and the shown places change
 * after that save has succeeded, while a failure goes to `showSavingError`.
 */
import {reloadShown} from '@vandro/ke-common/loading/queryCache'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {useState} from 'react'
import {showSavingError} from '~/entities/ke-profile-entity'
import {BottomMenu, MenuItemIcon} from '~/shared/ui/uikit/components/BottomMenu'
import {Icon24Pencil, Icon24Trash} from '~/shared/ui/uikit/icons'
import {ExactGeoPointItemPreset} from '~/shared/ui/uikit-rke/presets'
import {switchModal} from '~/shared/ui/uikit-rke/sheets/shutter/switchModal'
import {GeoSettingsAnalytics} from '../GeoSettingsAnalytics'
import {askToConfirm} from '../settings/askToConfirm'
import {
  type AddressItem,
  type ConfirmTexts,
  type GeoItem,
  isAddressItem,
  PrepGeoSettingsCode,
} from '../settings/GeoSettingsScreenData'
import {
  addressSubject,
  changeShownPlaces,
  GeoSettingsScreen,
  GeoSettingsService,
} from '../settings/GeoSettingsService'

interface Props {
  items: GeoItem[]
  code: PrepGeoSettingsCode
  /** What to ask before the only address is deleted. */
  lastOneTexts?: ConfirmTexts
  onEdit(address?: AddressItem): void
}

/** The own address can only be changed; the others have a menu. */
export function AddressItemsList({items, code, lastOneTexts, onEdit}: Props) {
  const isOwn = code === PrepGeoSettingsCode.PREP_ADDRESS
  // Undefined until the first press. Hiding flips `isVisible` and keeps the address, so the menu
  // stays mounted with its entries while it closes.
  const [menu, setMenu] = useState<{address: AddressItem; isVisible: boolean}>()
  // One set for the component's whole life, changed in place: nothing rendered depends on it, so
  // no state update is needed.
  const [beingDeleted] = useState(() => new Set<number>())
  const hideMenu = () => setMenu(shown => shown && {...shown, isVisible: false})

  // An item that is no address gives `onEdit` undefined in the own block and does nothing in the
  // others.
  function onPressItem(item: GeoItem) {
    const address = isAddressItem(item) ? item : undefined
    if (isOwn) onEdit(address)
    else if (address) setMenu({address, isVisible: true})
  }

  function deleteAddress({id}: AddressItem) {
    hideMenu()
    // A second deletion of an id whose first is still under way is dropped. The `finally` below
    // frees the id after a failure too, so the user can try again.
    if (beingDeleted.has(id)) return
    beingDeleted.add(id)
    void savesOf(addressSubject(id))
      .add(() => GeoSettingsService.deletePrepAddress({id}), {reload: () => reloadShown(GeoSettingsScreen)})
      .then(() => {
        // Filters the list handed in at that moment, not `items` from this render, which may be
        // older once the save has ended.
        changeShownPlaces(code, shown => shown.filter(item => item.id !== id))
        GeoSettingsAnalytics.AtHomeDeleteSuccess({paddr_id: id})
      }, showSavingError)
      .finally(() => beingDeleted.delete(id))
  }

  // With `lastOneTexts` and one item the user is asked first; with two items, or without the
  // texts, the deletion starts at once.
  function askToDelete(address: AddressItem) {
    GeoSettingsAnalytics.AtHomeDelete({paddr_id: address.id})
    // The menu stays open behind the question, and is there again after a "no".
    if (lastOneTexts && items.length === 1)
      askToConfirm(lastOneTexts, {onConfirm: () => deleteAddress(address)})
    else deleteAddress(address)
  }

  return (
    <>
      {items.map(item => (
        <ExactGeoPointItemPreset
          key={item.id}
          title={item.title}
          description={isAddressItem(item) ? item.description : ''}
          iconType={isOwn ? 'home' : 'pin'}
          manyActionsPress={isOwn ? undefined : () => onPressItem(item)}
          onPress={() => onPressItem(item)}
        />
      ))}
      {menu && (
        <BottomMenu
          isVisible={menu.isVisible}
          onClose={hideMenu}
          items={[
            {
              id: 1,
              title: 'Изменить',
              leftComponent: <MenuItemIcon as={Icon24Pencil} />,
              onPress: () => switchModal(hideMenu, () => onEdit(menu.address)),
            },
            {
              id: 2,
              title: 'Удалить',
              leftComponent: <MenuItemIcon as={Icon24Trash} />,
              onPress: () => askToDelete(menu.address),
            },
          ]}
        />
      )}
    </>
  )
}
