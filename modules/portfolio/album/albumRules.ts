/*
 * Holds the pure rules behind the album screen and its thunks: checking a typed name, picking
 * photos and service names, and shaping texts and analytics fields. They read no store and leave
 * their arguments unchanged.
 */
import {getArrayWithUniqElements, nonNullable, plural} from '@vandro/utils'
import type {PfileAlbum, PortfolioPhotoItem} from '../data/records'

/** A name must be shorter than this. */
const MAX_ALBUM_NAME_LENGTH = 128

const comparable = (name: string) => name.trim().toLowerCase()

type NameCheck = {status: 'refused'; text: string} | {status: 'unchanged'} | {status: 'new'}

/**
 * The order of the checks matters. A name taken by another album is refused first, and the album's
 * own unchanged name passes before its length is looked at.
 */
export function checkAlbumName(name: string, albumId: string | null, albums: PfileAlbum[]): NameCheck {
  if (!name.trim()) return {status: 'refused', text: 'Укажите название'}
  if (albums.some(album => album.id !== albumId && comparable(album.name) === comparable(name)))
    return {
      status: 'refused',
      text: 'Альбом с таким названием уже существует. Введите другое название альбома.',
    }
  // Compared exactly, so 'КУХНИ' typed for 'Кухни' is a new name.
  if (albums.some(album => album.id === albumId && album.name === name)) return {status: 'unchanged'}
  if (name.length >= MAX_ALBUM_NAME_LENGTH)
    return {status: 'refused', text: 'Слишком длинное название альбома'}
  return {status: 'new'}
}

/** In the order of the ids. An id without a photo is dropped. */
export function photosByIds(ids: number[], photos: PortfolioPhotoItem[]) {
  const byId = new Map(photos.map(photo => [photo.id, photo]))
  return ids.map(id => byId.get(id)).filter(nonNullable)
}

/**
 * A photo without services adds nothing.
 */
export const specialtiesOf = (photos: PortfolioPhotoItem[]) =>
  getArrayWithUniqElements(photos.flatMap(({pservices}) => pservices?.map(({name}) => name) ?? []))

export const removedPhotosText = (count: number) =>
  `${count} фото ${plural(count, 'удалено', 'удалены', 'удалены')} из альбома`

/**
 * Without a record, as for a new album, the id is '0' and the name empty.
 */
export const getAlbumDataForAnalytics = (album?: PfileAlbum) => ({
  album_id: album?.id || '0',
  album_name: album?.name ?? '',
})

export const photoCountForAnalytics = (count: number) => ({
  album_file_types: ['image'],
  album_file_cnts: [count],
})
