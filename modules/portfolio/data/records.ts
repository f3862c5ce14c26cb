import type {FilePart} from '~/platform/http/contract'

export const MAX_SERVICES_PER_PHOTO = 5
export const ALBUMS_PHOTOS_LIMIT = 50

export interface PhotoService {
  id: number
  name: string
}

/** A photo on the server, or one that is only picked on the phone. */
export interface PortfolioPhotoItem {
  /** Negative until the photo is uploaded. */
  id: number
  /** The specialist's description. */
  title: string
  status: string
  /** Set by the grid that shows the photo. */
  selected?: boolean
  categoryId?: string
  type?: string
  name?: string
  host?: string
  original?: string
  /** The picture to show and, for a photo that is not on the server yet, the file to upload. */
  uriFile?: FilePart
  pservices?: PhotoService[]
  /** The albums that the editor wants the photo in. The server tells membership by the albums' `pfileIds`. */
  albumIds?: string[]
}

export enum AlbumSortType {
  UNKNOWN = 0,
  /** The gateway's "NEW". */
  ASC = 1,
  /** The gateway's "OLD". */
  DESC = 2,
  CUSTOM = 3,
}

export interface PfileAlbum {
  id: string
  name: string
  /** In the order of showing. */
  pfileIds: number[]
  /** The cover's whole address. */
  preview: string
  sortType?: AlbumSortType
  shareLink?: string | null
}

export interface AlbumLinkChange {
  albumId: string
  pfileIdsToLink: number[]
  pfileIdsToUnlink: number[]
}

export interface PortfolioGalleryData {
  categories: unknown
  pfiles: PortfolioPhotoItem[]
  albums: PfileAlbum[]
}

const UPLOADED_PHOTO_DEFAULT_STATUS = '3'

export const PHOTO_ITEM_DEFAULT = {
  categoryId: '',
  id: 0,
  status: UPLOADED_PHOTO_DEFAULT_STATUS,
  selected: false,
  title: '',
  type: '',
  name: '',
} satisfies PortfolioPhotoItem

let lastLocalId = 0

export const getLocalPhotoIdForUnloadedPhoto = () => --lastLocalId

export const isLocalPhoto = ({id}: PortfolioPhotoItem) => id < 0

export const newPhoto = (uriFile: FilePart): PortfolioPhotoItem => ({
  ...PHOTO_ITEM_DEFAULT,
  id: getLocalPhotoIdForUnloadedPhoto(),
  uriFile,
})

/** Puts the newest photo first. @unreached */
export const sortById = (one: {id: number}, other: {id: number}) => (one.id > other.id ? -1 : 1)

/** The subject of a stored photo's saves, see `savesOf`. */
export const photoSubject = (id: number) => `photo-${id}`
