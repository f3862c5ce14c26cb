/*
 * Draws one geo block as a card: a header control, a server notice if the block is idle, and a
 * body chosen by the block's type. The control comes from `headerControlOf`, and presses on
 * header, items and footer lead to `onPressHeaderButton`, where the parent decides what opens or
 * is saved. The card holds no state of its own; the toggle shows `block.isEnabled`.
 */
import {BoxBrick, Collapser} from '~/shared/ui/uikit/layout'
import {MetroListItemPreset} from '~/shared/ui/uikit-rke/presets'
import {usePreviewSelectedNotice} from '../departure/geoPlaceQueries'
import {GeoSettingsAnalytics} from '../GeoSettingsAnalytics'
import {askToConfirm} from '../settings/askToConfirm'
import {
  type AddressItem,
  type ConfirmTexts,
  type GeoBlock,
  type GeoItem,
  isAddressItem,
  isIdle,
  itemsOf,
  PrepGeoSettingsCode,
  PrepGeoSettingsType,
} from '../settings/GeoSettingsScreenData'
import {AddressItemsList} from './AddressItemsList'
import {ServerNotice, StyledNotice} from './StyledNotice'

const {PREP_ADDRESS, AT_HOME, DIST} = PrepGeoSettingsCode
/**
 * Used for both the cut and the footer, which must agree: six places are shown without a footer,
 * seven as six plus the `Collapser`.
 */
const MOST_PLACES_SHOWN = 6

interface Props {
  block: GeoBlock
  showNotification: boolean
  confirmModalData?: ConfirmTexts
  onPressHeaderButton(address?: AddressItem): void
}

/** One way of working. Its switch moves only when the server's record says so. */
export function GeoSettingsBlock({block, showNotification, confirmModalData, onPressHeaderButton}: Props) {
  const {code, type, isEnabled, notification} = block
  const items = itemsOf(block)
  const control = headerControlOf(block)

  // The question comes up when DIST is being switched off; switching it on goes straight through.
  // For PREP_ADDRESS the first item is passed along, so the editor opens on the existing address;
  // other codes pass undefined.
  function onPressAddOrEdit() {
    if (code === DIST && isEnabled && confirmModalData) {
      return askToConfirm(confirmModalData, {
        onConfirm: onConfirmModal,
        onCancel: () => GeoSettingsAnalytics.CancelToggleGeoSettingsBlock(code),
      })
    }
    onPressHeaderButton(code === PREP_ADDRESS && isAddressItem(items[0]) ? items[0] : undefined)
  }

  // `isEnabled` is still the value from before the press, so its negation is the state being asked
  // for.
  function onConfirmModal() {
    onPressHeaderButton()
    GeoSettingsAnalytics.ConfirmToggleGeoSettingsBlock(code, !isEnabled)
  }

  function showAllPlaces() {
    onPressHeaderButton()
    GeoSettingsAnalytics.DepartureShowMore()
  }

  const isPlaceList = type === PrepGeoSettingsType.GEO_LIST
  return (
    <BoxBrick
      title={block.title}
      description={block.description}
      headerTestID={`${code}_header`}
      buttonType={control}
      onButtonPress={control && onPressAddOrEdit}
      toggleValue={isEnabled}
      disableBottomOffset={code === DIST}
      footer={isPlaceList && items.length > MOST_PLACES_SHOWN && <Collapser onPress={showAllPlaces} />}
    >
      {showNotification && notification && isIdle(block) && <ServerNotice {...notification} />}
      {type === PrepGeoSettingsType.EXACT && (
        <AddressItemsList
          items={items}
          code={code}
          lastOneTexts={confirmModalData}
          onEdit={onPressHeaderButton}
        />
      )}
      {isPlaceList && <MetroItemsList items={items} onPressItem={() => onPressHeaderButton()} />}
    </BoxBrick>
  )
}

/**
 * With a `multipleLimit` of 3, two AT_HOME addresses give 'add' and three give undefined, which
 * also takes away the card's button handler. Without `isMultiple`, or with a missing or zero
 * limit, 'add' stays at any count.
 */
function headerControlOf(block: GeoBlock) {
  const count = itemsOf(block).length
  if (block.code === DIST) return 'toggle'
  if (block.code !== AT_HOME) return count > 0 ? 'edit' : 'add'
  const limit = block.details?.isMultiple && block.details.multipleLimit
  return limit && count >= limit ? undefined : 'add'
}

/**
 * When the whole own city is chosen, a notice replaces the list, and its link opens the same
 * editor as a press on an item would. The notice comes from the query of selected places, not from
 * `items`.
 */
function MetroItemsList({items, onPressItem}: {items: GeoItem[]; onPressItem(): void}) {
  const {previewSelectedNotice} = usePreviewSelectedNotice()
  return previewSelectedNotice ? (
    <StyledNotice message={previewSelectedNotice} link={{label: 'Добавить', onClickHandler: onPressItem}} />
  ) : (
    <MetroListItemPreset items={items.slice(0, MOST_PLACES_SHOWN)} onPressItem={onPressItem} />
  )
}
