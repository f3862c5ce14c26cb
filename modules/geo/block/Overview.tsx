/*
 * Lays out the geo blocks of the loaded record and owns the editors they open. A press in a block
 * comes back through `onPressBlock`, which by the block's code toggles a setting, opens the
 * departure editor or opens the address modal. Toggles are saved first and shown afterwards. The
 * departure editor can also be opened by a route parameter, and its state lives in
 * `useDepartureEditor`.
 */
import {useIsFocused} from '@react-navigation/native'
import {usePersistCallback, useWriteOnce} from '@vandro/hooks'
import {reloadShown} from '@vandro/ke-common/loading/queryCache'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {NAVIGATION, rkeNavigation, useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {useEffect, useState} from 'react'
import {showSavingError} from '~/entities/ke-profile-entity'
import {Box} from '~/shared/ui/uikit/layout'
import {TextItemPreset} from '~/shared/ui/uikit-rke/presets'
import {AddressModal} from '../address/AddressModal'
import {ListModal} from '../departure/ListModal'
import {GeoSettingsAnalytics} from '../GeoSettingsAnalytics'
import {
  type AddressItem,
  type GeoBlock,
  type GeoSettingsScreenData,
  isShownGeneralNotification,
  itemsOf,
  PrepGeoSettingsCode,
} from '../settings/GeoSettingsScreenData'
import {changeShownBlock, GeoSettingsScreen, GeoSettingsService} from '../settings/GeoSettingsService'
import {GeoSettingsBlock} from './GeoSettingsBlock'
import {ServerNotice} from './StyledNotice'

const {PREP_ADDRESS, AT_HOME, AT_CLIENT, DIST} = PrepGeoSettingsCode

const REMOTE_ONLY =
  'В вашей анкете указано, что вы работаете только дистанционно. Чтобы изменить это, обратитесь в поддержку.'

interface Props {
  title?: string
  geoSettingsScreenData: GeoSettingsScreenData
}

/**
 * Spread as it is into `AddressModal`. Closing keeps the rest and clears `isVisible`, so the modal
 * still has its title and address while it goes away.
 */
interface AddressEditing {
  isVisible: boolean
  title: string
  code: PrepGeoSettingsCode
  initialAddress?: AddressItem
}

export function Overview({title, geoSettingsScreenData: record}: Props) {
  const {isCityWeb, notification} = record
  // A city web record shows no blocks. The departure editor then gets no block either, so a link
  // can't open it.
  const blocks = isCityWeb ? [] : record.details
  // Its negation is passed as `showNotification`, so the general notice and the blocks' own
  // notices don't appear together.
  const isNothingSetUp = !isCityWeb && isShownGeneralNotification(record)
  const [addressEditing, setAddressEditing] = useState<AddressEditing>()
  const departure = useDepartureEditor(blocks.find(({code}) => code === AT_CLIENT))

  // The new value is the negation of the pressed block's: an enabled block sends false, and after
  // the save false is shown. If the save fails, the shown block isn't changed, so the switch keeps
  // its position.
  const [toggle] = useWriteOnce(async ({code, isEnabled}: GeoBlock) => {
    GeoSettingsAnalytics.ToggleGeoSettingsBlock(code, !isEnabled)
    await savesOf(`geo-${code}`)
      .add(() => GeoSettingsService.toggleSettingsBlock({code, isEnabled: !isEnabled}), {
        reload: () => reloadShown(GeoSettingsScreen),
      })
      .then(() => changeShownBlock(code, () => ({isEnabled: !isEnabled})), showSavingError)
  })

  function onPressBlock(block: GeoBlock, address?: AddressItem) {
    const {code} = block
    if (code === DIST) toggle(block)
    if (code === AT_CLIENT) departure.open()
    if (code === PREP_ADDRESS || code === AT_HOME) {
      // Without an address the modal starts empty, as for adding another AT_HOME place.
      setAddressEditing({isVisible: true, title: block.title, code, initialAddress: address})
      GeoSettingsAnalytics.OnClickOpenExactAddressModal(code, address?.id)
    }
  }

  return (
    <Box title={title}>
      {isCityWeb && <TextItemPreset text={REMOTE_ONLY} />}
      {isNothingSetUp && notification && <ServerNotice {...notification} />}
      {blocks.map(block => (
        <GeoSettingsBlock
          key={block.code}
          block={block}
          showNotification={!isNothingSetUp}
          confirmModalData={getConfirmModalData(record, block.code)}
          onPressHeaderButton={address => onPressBlock(block, address)}
        />
      ))}
      {addressEditing && (
        <AddressModal
          {...addressEditing}
          initialCoords={record.defaultCenter}
          onClose={() => setAddressEditing({...addressEditing, isVisible: false})}
        />
      )}
      {departure.opened && <ListModal title={departure.opened.title} onClose={departure.close} />}
    </Box>
  )
}

/**
 * Other codes, such as PREP_ADDRESS, get undefined, and their blocks then act without a question.
 */
function getConfirmModalData(record: GeoSettingsScreenData, code: PrepGeoSettingsCode) {
  if (code === AT_HOME) return record.disableAtHomeConfirmTexts
  if (code === AT_CLIENT) return record.disableAtClientConfirmTexts
  if (code === DIST) return record.disableDistConfirmTexts
}

/** A link from the board opens the editor too, and then closing it leads back there. */
function useDepartureEditor(block: GeoBlock | undefined) {
  const navigation = useRkeNavigation()
  const isAskedByLink = useRkeRoute<'profileScreen'>().params?.actionParam === `open_${AT_CLIENT}`
  const [opened, setOpened] = useState<GeoBlock>()

  const open = usePersistCallback(() => {
    setOpened(block)
    if (itemsOf(block).length > 0) GeoSettingsAnalytics.DepartureEdit()
    else GeoSettingsAnalytics.DepartureAdd()
  })

  // Waits for the block as well as for focus, since the link may arrive before the record has the
  // block. The effect depends on this flag, so ordinary renders while it stays true don't open the
  // editor again.
  const opensByItself = useIsFocused() && isAskedByLink && !!block
  useEffect(() => {
    if (opensByItself) open()
  }, [opensByItself, open])

  // The parameter is cleared before leaving. If it stayed, coming back to this screen would give
  // it focus again and reopen the editor.
  function tryToRedirectToBoard() {
    if (!isAskedByLink) return
    navigation.setParams({actionParam: undefined})
    rkeNavigation.goTo(NAVIGATION.OrdersList, {})
  }

  // Runs after a successful save as well as when the sheet is dismissed, so both ways lead a
  // link's user back to the board.
  function close() {
    setOpened(undefined)
    tryToRedirectToBoard()
  }

  return {opened, open, close}
}
