/*
 * Saves the point chosen on the map in up to three steps. tryToSave waits for the point,
 * checkAndSave asks the service whether it can be saved at once, and savePrepAddress saves it,
 * either directly or through transfer after a confirmed question. An Attempt joined at the press
 * travels through these steps and tells whether the sheet is still in the same showing. The steps'
 * progress flags together make isSaving, which holds back further presses.
 */
import {useWriteOnce} from '@vandro/hooks'
import {type Attempt, createAttempts} from '@vandro/ke-common/account/accountState'
import {reloadShown} from '@vandro/ke-common/loading/queryCache'
import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {useEffect, useState} from 'react'
import {alert} from '~/platform/alert'
import type {MapPoint} from '~/platform/map/contract'
import {replaceSelectedGeoPlaces} from '../departure/geoPlaceQueries'
import {GeoSettingsAnalytics} from '../GeoSettingsAnalytics'
import {askToConfirm} from '../settings/askToConfirm'
import {type AddressToSave, PrepGeoSettingsCode} from '../settings/GeoSettingsScreenData'
import {
  addressSubject,
  changeShownPlaces,
  GeoSettingsHintPlaces,
  GeoSettingsScreen,
  GeoSettingsService,
  reload,
} from '../settings/GeoSettingsService'

interface Options extends Pick<AddressToSave, 'id' | 'code'> {
  isVisible: boolean
  chosenPoint(): Promise<MapPoint & {address: string}>
  onClose(): void
}

/** An address in another region is saved only with the specialist's consent. After a failure the sheet stays open. */
export function useSaveAddress({id, code, isVisible, chosenPoint, onClose}: Options) {
  // A showing ends when the sheet is hidden or unmounted. A save that finishes later must not call
  // onClose, or it could shut a sheet opened anew.
  const [showings] = useState(createAttempts)
  useEffect(() => {
    if (isVisible) return showings.end
  }, [isVisible, showings])

  // Of two new addresses neither undoes the other.
  const subject = id || code === PrepGeoSettingsCode.PREP_ADDRESS ? addressSubject(id ?? code) : undefined
  const options = {reload: () => reloadShown(GeoSettingsScreen)}

  async function savePrepAddress(address: AddressToSave, title: string, showing: Attempt) {
    // Sent before the request, so it counts the consent and not a successful save.
    if (address.isTransfer) GeoSettingsAnalytics.RegionChangeConfirm()
    await GeoSettingsService.savePrepAddress(address)
    const {lat, lon} = address
    const saved = {title, description: null, coords: {lat, lon}}
    // A place can be saved without a name, and the shown list is then left alone rather than given
    // an empty title. The change replaces the item with this id and adds none.
    if (title)
      changeShownPlaces(code, shown => shown.map(item => (item.id === id ? {...item, ...saved} : item)))
    if (showing.isCurrent()) onClose()
    void reload(GeoSettingsHintPlaces)
    GeoSettingsAnalytics.OnExactAddressAddSuccess(address.code, address.id)
    if (address.isTransfer) void replaceSelectedGeoPlaces()
  }

  const [transfer, isTransferring] = useRetriedSave(savePrepAddress, subject, options)

  // The question comes also after the sheet was closed: without an answer the address would just be forgotten.
  const [checkAndSave, isChecking] = useRetriedSave(
    async (address: AddressToSave, title: string, showing: Attempt) => {
      const {canBeSavedImmediately, transferInfo} = await GeoSettingsService.tryToSavePrepAddress(address)
      if (canBeSavedImmediately) return savePrepAddress(address, title, showing)
      // Neither savable at once nor a question to put: nothing has been saved, and the specialist
      // is told so.
      if (!transferInfo) return tellOfUnsavedAddress()
      askToConfirm(transferInfo, {
        // Goes straight to saving with isTransfer set, since a second check would only ask again.
        onConfirm: () => transfer({...address, isTransfer: true}, title, showing),
        onCancel: GeoSettingsAnalytics.RegionChangeCancel,
      })
    },
    subject,
    options,
  )

  const [tryToSave, isLocating] = useWriteOnce(async () => {
    // Joined before the wait for the point, so that a sheet closed during the wait is noticed.
    const showing = showings.join()
    // Where the chosen address is may not have been found out. The pin then still marks the former place.
    const chosen = await chosenPoint().catch(error => {
      // The end of the session brings no alert; in either case chosen is undefined and the save
      // stops below.
      if (!isEndOfSession(error)) tellOfUnsavedAddress()
    })
    if (!chosen) return
    // The text is kept out of the address to save and goes along as the title for the shown list.
    const {address, ...point} = chosen
    checkAndSave({...point, id, code}, address, showing)
  })

  const isSaving = isLocating || isChecking || isTransferring
  return {onClickSave: () => !isSaving && tryToSave(), isSaving}
}

const tellOfUnsavedAddress = () =>
  alert.show({
    title: 'Не удалось сохранить адрес',
    message: 'Выберите его ещё раз или найдите место на карте.',
    buttons: [{text: 'Понятно'}],
  })
