import type {AlbumLinkChange, PfileAlbum, PortfolioPhotoItem} from '../data/records'

/** The ids of the albums that hold the photo, in the albums' order. */
export const getSelectedAlbumIds = (albums: PfileAlbum[], photoId: number) =>
  albums.filter(({pfileIds}) => pfileIds.includes(photoId)).map(({id}) => id)

/** The changes after which the photo is in exactly its `albumIds`. */
export function getPhotoAlbumLinksDiff({
  albums,
  photo: {id, albumIds: wanted = []},
}: {
  albums: PfileAlbum[]
  photo: PortfolioPhotoItem
}): AlbumLinkChange[] {
  const stored = getSelectedAlbumIds(albums, id)
  return [
    ...wanted
      .filter(albumId => !stored.includes(albumId))
      .map(albumId => ({albumId, pfileIdsToLink: [id], pfileIdsToUnlink: []})),
    ...stored
      .filter(albumId => !wanted.includes(albumId))
      .map(albumId => ({albumId, pfileIdsToLink: [], pfileIdsToUnlink: [id]})),
  ]
}
