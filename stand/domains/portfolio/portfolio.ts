export interface Pfile {
  id: number
  title: string
  status: 'NEW' | 'APPROVED' | 'REJECTED'
  /** The picture's path on the stand. */
  original: string
  serviceIds: number[]
  /** In unix seconds. */
  created: number
}

export interface Album {
  id: number
  name: string
  /** Their order counts only with the sort type "CUSTOM". */
  pfileIds: number[]
  sortType: 'NEW' | 'OLD' | 'CUSTOM'
}

export interface Portfolio {
  /** The newest first. */
  photos: Pfile[]
  albums: Album[]
  /** Photos of diplomas and certificates. They are files of the same kind, but no part of the gallery. */
  documents: Pfile[]
}

/** The album's photos in the order in which it shows them. */
export function photosOf({pfileIds, sortType}: Album, {photos}: Portfolio): Pfile[] {
  if (sortType === 'CUSTOM') return pfileIds.flatMap(id => photos.find(photo => photo.id === id) ?? [])
  const newestFirst = photos.filter(({id}) => pfileIds.includes(id))
  return sortType === 'NEW' ? newestFirst : newestFirst.reverse()
}
