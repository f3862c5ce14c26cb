import {useWriteOnce} from '@vandro/hooks'
import {createLoadCounter} from '@vandro/ke-common/account/accountState'
import {useEffect, useState} from 'react'
import type {MapPoint} from '~/platform/map/contract'
import {replaceSelectedGeoPlaces} from '../departure/geoPlaceQueries'
import {GeoSettingsAnalytics} from '../GeoSettingsAnalytics'
import {askToConfirm} from '../settings/askToConfirm'
import type {AddressToSave} from '../settings/GeoSettingsScreenData'
import {
  GeoSettingsHintPlaces,
  GeoSettingsScreen,
  GeoSettingsService,
  reload,
} from '../settings/GeoSettingsService'

interface Options extends Pick<AddressToSave, 'id' | 'code'> {
  isVisible: boolean
  chosenPoint(): Promise<MapPoint>
  onClose(): void
}

/** An address in another region is saved only with the specialist's consent. After a failure the sheet stays open. */
export function useSaveAddress({id, code, isVisible, chosenPoint, onClose}: Options) {
  const [showings] = useState(createLoadCounter)
  useEffect(() => {
    if (isVisible) return () => void showings.begin()
  }, [isVisible, showings])

  async function savePrepAddress(address: AddressToSave, isStillOpen: () => boolean) {
    if (address.isTransfer) GeoSettingsAnalytics.RegionChangeConfirm()
    await GeoSettingsService.savePrepAddress(address)
    if (isStillOpen()) onClose()
    void reload(GeoSettingsScreen)
    void reload(GeoSettingsHintPlaces)
    GeoSettingsAnalytics.OnExactAddressAddSuccess(address.code, address.id)
    if (address.isTransfer) replaceSelectedGeoPlaces()
  }

  const [transfer, isTransferring] = useWriteOnce(savePrepAddress)

  const [tryToSave, isTrying] = useWriteOnce(async () => {
    const isStillOpen = showings.watch()
    const address = {...(await chosenPoint()), id, code}
    const {canBeSavedImmediately, transferInfo} = await GeoSettingsService.tryToSavePrepAddress(address)
    if (canBeSavedImmediately) return savePrepAddress(address, isStillOpen)
    if (!transferInfo || !isStillOpen()) return
    askToConfirm(transferInfo, {
      onConfirm: () => transfer({...address, isTransfer: true}, isStillOpen),
      onCancel: GeoSettingsAnalytics.RegionChangeCancel,
    })
  })

  return {onClickSave: () => !isTransferring && tryToSave(), isSaving: isTrying || isTransferring}
}
