import {usePersistCallback} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import {getMessageFromError} from '@vandro/network/mobileApi/apiErrors'
import {LoggedOutError} from '@vandro/network/networkErrors'
import {useState} from 'react'
import {showToast} from '~/shared/ui/uikit'
import {getPhotoAlbumLinksDiff} from '../albums/getPhotoAlbumLinksDiff'
import {sendLinkChanges} from '../data/albumThunks'
import {editGalleryPhoto, sendGalleryPhoto} from '../data/photoRequests'
import {logFailure} from '../data/photoThunks'
import type {PfileAlbum, PortfolioPhotoItem} from '../data/records'
import {albumsWithDrafts, hasUnsavedChanges} from './photoDraft'
import type {EditedPhotos} from './useEditedPhotos'

interface Upload {
  /** The photo as the server last confirmed it. */
  stored?: PortfolioPhotoItem
  running?: Promise<void>
  /** Why the last request has failed. */
  failure?: unknown
}

/**
 * Sends the editor's new photos, each file once, however Save and the tiles' retries overlap. What is changed after a
 * photo has been uploaded follows as an edit of it.
 */
export function usePhotoUploads({photos, albums, setPhotos, updatePhoto}: EditedPhotos) {
  /** Under the photo's local id, and then under the server's too. */
  const [uploads] = useState(() => new Map<number, Upload>())
  const isOnScreen = usePersistCallback(({id}: PortfolioPhotoItem) => photos.some(photo => photo.id === id))
  /** An uploaded photo can't be removed, but is on the screen under another id. */
  const isRemoved = (photo: PortfolioPhotoItem) => !uploads.get(photo.id)?.stored && !isOnScreen(photo)

  async function send(photo: PortfolioPhotoItem, upload: Upload) {
    const {stored} = upload
    const shownId = stored?.id ?? photo.id
    updatePhoto(shownId, {state: LoadingState.LOADING})
    try {
      const id = await (stored ? amend(stored, photo, albums) : sendGalleryPhoto(photo))
      if (!id) throw new Error('The photo has not been saved')
      upload.stored = {...photo, id}
      upload.failure = undefined
      uploads.set(id, upload)
      updatePhoto(shownId, {state: LoadingState.SUCCESS})
      setPhotos(list => list.map(shown => (shown.id === shownId ? {...shown, id} : shown)))
    } catch (error) {
      upload.failure = error
      updatePhoto(shownId, {state: LoadingState.ERROR})
      // A single photo has no tile: the alert after Save gives the reason.
      const reason = photos.length > 1 && getMessageFromError(error)
      if (reason) showToast(reason, {design: 'danger'})
    }
    upload.running = undefined
  }

  async function uploadPhoto(photo: PortfolioPhotoItem) {
    const upload = uploads.get(photo.id) ?? {}
    uploads.set(photo.id, upload)
    const {stored, failure} = upload
    if (!stored || failure || hasUnsavedChanges(photo, stored)) upload.running ??= send(photo, upload)
    await upload.running
  }

  const untilAllHaveEnded = () => Promise.all([...uploads.values()].map(({running}) => running))

  /**
   * One after another, and on after a failure. Gives the photos, less the removed ones, if all are on the server. Fails
   * otherwise, like the first that isn't.
   */
  async function uploadAll() {
    const account = watchAccount()
    for (const photo of photos) {
      if (!account.isCurrent()) break
      if (!isRemoved(photo)) await uploadPhoto(photo)
    }
    // A tile that failed in this run may have been repeated by hand meanwhile.
    await untilAllHaveEnded()
    const kept = photos.filter(photo => !isRemoved(photo))
    const failed = kept.map(({id}) => uploads.get(id)).find(upload => upload?.failure)
    if (failed) throw failed.failure
    if (!account.isCurrent()) throw new LoggedOutError()
    return kept
  }

  /** Failed uploads count too: the server may have stored one whose answer was lost. Waits for the running ones. */
  async function hasSentAny() {
    await untilAllHaveEnded()
    return uploads.size > 0
  }

  return {uploadPhoto, uploadAll, hasSentAny}
}

/** Gives an uploaded photo the description, services and albums of its draft. Gives its id, or nothing on a failure. */
async function amend(stored: PortfolioPhotoItem, draft: PortfolioPhotoItem, albums: PfileAlbum[]) {
  const photo = {...draft, id: stored.id}
  const links = getPhotoAlbumLinksDiff({albums: albumsWithDrafts(albums, [stored]), photo})
  try {
    await editGalleryPhoto(photo)
    const isLinked = links.length === 0 || (await sendLinkChanges(links))
    return isLinked ? photo.id : undefined
  } catch (error) {
    logFailure(error, 'Не удалось отредактировать фото')
    throw error
  }
}
