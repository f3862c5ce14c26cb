import {getArrayWithUniqElements} from '@vandro/utils'
import {getSelectedAlbumIds} from '../albums/getPhotoAlbumLinksDiff'
import type {PfileAlbum, PortfolioPhotoItem} from '../data/records'

/** Copies of the photos whose `albumIds` also name the albums that hold them. */
export const enrichPhotosWithAlbums = (photos: PortfolioPhotoItem[], albums: PfileAlbum[]) =>
  photos.map(photo => ({
    ...photo,
    albumIds: getArrayWithUniqElements([...(photo.albumIds ?? []), ...getSelectedAlbumIds(albums, photo.id)]),
  }))

/**
 * Takes over what has happened to the photo's albums on other screens, and keeps the ticks made in the editor.
 * Otherwise the next Save would undo it.
 */
export function followStoredAlbums(photo: PortfolioPhotoItem, before: PfileAlbum[], after: PfileAlbum[]) {
  const held = getSelectedAlbumIds(before, photo.id)
  const holding = getSelectedAlbumIds(after, photo.id)
  const isLost = (albumId: string) =>
    !holding.includes(albumId) && (held.includes(albumId) || !after.some(({id}) => id === albumId))
  const kept = (photo.albumIds ?? []).filter(albumId => !isLost(albumId))
  const gained = holding.filter(albumId => !held.includes(albumId))
  return {...photo, albumIds: getArrayWithUniqElements([...kept, ...gained])}
}

/** The albums as they would be if the photos were saved now. */
export const albumsWithDrafts = (albums: PfileAlbum[], photos: PortfolioPhotoItem[]) =>
  albums.map(album => ({
    ...album,
    pfileIds: [
      ...album.pfileIds.filter(id => !photos.some(photo => photo.id === id)),
      ...photos.filter(({albumIds}) => albumIds?.includes(album.id)).map(({id}) => id),
    ],
  }))

const editedFields = ({title, albumIds = [], pservices}: PortfolioPhotoItem) =>
  JSON.stringify([title ?? '', [...albumIds].sort(), (pservices ?? []).map(({id, name}) => [id, name])])

export const hasUnsavedChanges = (photo?: PortfolioPhotoItem, baseline?: PortfolioPhotoItem) =>
  !!photo && !!baseline && editedFields(photo) !== editedFields(baseline)
