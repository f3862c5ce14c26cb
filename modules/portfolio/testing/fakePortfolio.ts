/*
 * Makes complete photo and album records for tests, where given fields replace the defaults; a
 * photo's path follows its id, so 3 gives `/pfiles/3.jpg`.
 */
import {AlbumSortType, type PfileAlbum, type PortfolioPhotoItem} from '../data/records'

export const fakePhoto = ({id = 1, ...rest}: Partial<PortfolioPhotoItem> = {}): PortfolioPhotoItem => ({
  id,
  title: '',
  status: '1',
  host: 'pictures.test',
  original: `/pfiles/${id}.jpg`,
  ...rest,
})

export const fakeAlbum = (album: Partial<PfileAlbum> = {}): PfileAlbum => ({
  id: '4',
  name: 'Кухни',
  pfileIds: [],
  preview: '',
  sortType: AlbumSortType.ASC,
  ...album,
})
