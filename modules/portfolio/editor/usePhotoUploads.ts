import {usePersistCallback} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import {useState} from 'react'
import {sendGalleryPhoto} from '../data/photoRequests'
import type {PortfolioPhotoItem} from '../data/records'
import type {EditedPhotos} from './useEditedPhotos'

/** Sends the editor's new photos, each of them once, however Save and the tiles' retries overlap. */
export function usePhotoUploads({photos, setPhotos, updatePhoto}: EditedPhotos) {
  /** The uploads that run or have succeeded, under the photo's local id and then under the server's too. */
  const [uploads] = useState(() => new Map<number, Promise<boolean>>())
  const isOnScreen = usePersistCallback(({id}: PortfolioPhotoItem) => photos.some(photo => photo.id === id))
  /** An uploaded photo can't be removed, but is on the screen under another id. */
  const isRemoved = (photo: PortfolioPhotoItem) => !uploads.has(photo.id) && !isOnScreen(photo)

  async function send(photo: PortfolioPhotoItem) {
    updatePhoto(photo.id, {state: LoadingState.LOADING})
    // The request reports its own failure; here the tile shows it.
    const id = await sendGalleryPhoto(photo).catch(() => undefined)
    updatePhoto(photo.id, {state: id ? LoadingState.SUCCESS : LoadingState.ERROR})
    if (!id) {
      uploads.delete(photo.id)
      return false
    }
    uploads.set(id, Promise.resolve(true))
    setPhotos(list => list.map(shown => (shown.id === photo.id ? {...shown, id} : shown)))
    return true
  }

  function upload(photo: PortfolioPhotoItem) {
    const result = uploads.get(photo.id) ?? send(photo)
    uploads.set(photo.id, result)
    return result
  }

  /** One after another, and on after a failure. Gives the photos, less the removed ones, if all are on the server. */
  async function uploadAll() {
    const isSameAccount = watchAccount()
    for (const photo of photos) {
      if (!isSameAccount()) return undefined
      if (!isRemoved(photo)) await upload(photo)
    }
    const kept = photos.filter(photo => !isRemoved(photo))
    // A tile that failed in this run may have been repeated by hand meanwhile.
    const results = await Promise.all(kept.map(({id}) => uploads.get(id) ?? false))
    return results.every(Boolean) && isSameAccount() ? kept : undefined
  }

  /** Answers once the running uploads have ended. */
  const hasUploadedAny = async () => (await Promise.all(uploads.values())).some(Boolean)

  return {upload, uploadAll, hasUploadedAny}
}
