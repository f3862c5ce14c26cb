import {usePersistCallback} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import {useState} from 'react'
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
  hasFailed?: boolean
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
    // The tile shows that it has failed. The server's refusals are reported by the request.
    const id = await (stored ? amend(stored, photo, albums) : sendGalleryPhoto(photo).catch(() => undefined))
    updatePhoto(shownId, {state: id ? LoadingState.SUCCESS : LoadingState.ERROR})
    upload.running = undefined
    upload.hasFailed = !id
    if (!id) return
    upload.stored = {...photo, id}
    uploads.set(id, upload)
    setPhotos(list => list.map(shown => (shown.id === shownId ? {...shown, id} : shown)))
  }

  async function uploadPhoto(photo: PortfolioPhotoItem) {
    const upload = uploads.get(photo.id) ?? {}
    uploads.set(photo.id, upload)
    const {stored, hasFailed} = upload
    if (!stored || hasFailed || hasUnsavedChanges(photo, stored)) upload.running ??= send(photo, upload)
    await upload.running
  }

  const untilAllHaveEnded = () => Promise.all([...uploads.values()].map(({running}) => running))

  /** One after another, and on after a failure. Gives the photos, less the removed ones, if all are on the server. */
  async function uploadAll() {
    const account = watchAccount()
    for (const photo of photos) {
      if (!account.isCurrent()) return undefined
      if (!isRemoved(photo)) await uploadPhoto(photo)
    }
    // A tile that failed in this run may have been repeated by hand meanwhile.
    await untilAllHaveEnded()
    const kept = photos.filter(photo => !isRemoved(photo))
    return account.isCurrent() && kept.every(({id}) => uploads.get(id)?.hasFailed === false)
      ? kept
      : undefined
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
    return undefined
  }
}
