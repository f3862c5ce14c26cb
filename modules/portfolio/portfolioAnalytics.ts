/*
 * Declares the portfolio's analytics events with the parameters each takes, and converts photos
 * into such parameters. The small types are building blocks, joined by intersection into the shape
 * of an event, so a field added to one reaches every event built on it. The constant tables hold
 * allowed values and also serve as the source of union types. The two converters at the end are
 * pure and send nothing themselves.
 */
import {bareEvent, event, eventTable, mappedEvent} from '@vandro/analytics/events/eventTable'
import type {PortfolioPhotoItem} from './data/records'

/** The values of `from_page`. */
export const PortfolioAnalyticsScreenSources = {
  PORTFOLIO_LOADING: 'portfolio_loading',
  PORTFOLIO_EDITING: 'portfolio_editing',
  PROFILE: 'profile',
  ALBUMS: 'albums',
} as const

/**
 * `as const` keeps the literal values, from which `CurrentPage` gets its union. Without it, any
 * string would pass as a page.
 */
export const PortfolioAnalyticsAvailableCurrentPage = {
  PORTFOLIO: 'portfolio',
  IMAGE: 'image',
  VIDEO: 'video',
  AUDIO: 'audio',
  ALBUMS: 'albums',
} as const

export const PortfolioAnalyticsSortingTypes = {ASC: 'asc', DESC: 'desc'} as const

/**
 * The union of a table's values: for the sorting types it is 'asc' | 'desc'.
 */
type ValueOf<Table> = Table[keyof Table]
type FromPage = {from_page: string}
type CurrentPage = {current_page: ValueOf<typeof PortfolioAnalyticsAvailableCurrentPage>}
type FileType = {portfolio_file_type: string}
type OneFile = FileType & {pfile_id: number | string}
/**
 * `convertPhotosDataToPhotoEditingAnalytics` gives all of these fields but `portfolio_file_type`,
 * which is left to the caller.
 */
type EditedFile = OneFile & FromPage & {portfolio_loading_type: string}
type Album = {album_id: string | number; album_name: string}
type FilledAlbum = Album & {album_file_types: readonly string[]; album_file_cnts: number[]}
type Selection = {portfolio_selected_cnt: number}
type Overview = {portfolio_file_types: string[]; portfolio_file_cnts: number[]; portfolio_albums_cnt: number}

/**
 * In `PortfolioOpen` the parameters are spread after the default, so a caller's `from_page`
 * replaces 'profile'. A key passed as undefined would replace it too, so it has to be left out to
 * get the default.
 */
export const PortfolioAnalytics = eventTable({
  PortfolioOpen: mappedEvent('PortfolioOpen', (params: Overview & Partial<FromPage>) => ({
    from_page: PortfolioAnalyticsScreenSources.PROFILE,
    ...params,
  })),
  PortfolioAdd: event<FileType & CurrentPage>(),
  PortfolioAddFromDevice: event<FileType>(),
  PortfolioAddTakePhoto: event<FileType>(),
  PortfolioFilesOpen: event<FileType & {portfolio_file_cnt: number; portfolio_file_rejected_cnt?: number}>(),

  PortfolioFileEditingOpen: event<EditedFile>(),
  PortfolioFileEditingCancel: event<EditedFile>(),
  PortfolioFileEditingDelete: event<EditedFile>(),
  PortfolioFileEditingDeleteConfirm: event<OneFile>(),
  PortfolioFileEditingSaveError: event<OneFile>(),
  PortfolioFileEditingToAlbum: event<OneFile>(),
  PortfolioFileEditingToAlbumSuccess: event<OneFile & Album>(),
  PortfolioFileEditingNext: bareEvent(),
  PortfolioFileEditingPrevious: bareEvent(),
  PortfolioLoadingOpen: event(),
  PortfolioFileLoadingSuccess: event(),
  PortfolioFileLoadingError: event<FileType & {error_message: string}>(),
  PortfolioFileSavingSuccess: event<ReturnType<typeof convertPortfolioPhotoItemToAnalyticsData>>(),

  PortfolioAlbumCreate: event<CurrentPage>(),
  PortfolioAlbumEditingOpen: event<FilledAlbum & FromPage>(),
  PortfolioAlbumEditingCancel: event<Album & FromPage>(),
  PortfolioAlbumEditingFileAdd: event<FilledAlbum & FromPage>(),
  PortfolioAlbumEditingFileAddSuccess: event<FilledAlbum & FromPage>(),
  PortfolioAlbumEditingDeleteFileSuccess: event<FilledAlbum & FromPage>(),
  PortfolioAlbumEditingDeleteFileCancel: event<FromPage>(),
  PortfolioAlbumEditingSort: event<
    Album & FromPage & {portfolio_sorting_type: ValueOf<typeof PortfolioAnalyticsSortingTypes>}
  >(),
  PortfolioAlbumShare: event<Album>(),
  PortfolioAlbumEditingDelete: event<Album>(),
  PortfolioAlbumEditingDeleteSuccess: event<Album>(),
  PortfolioAlbumEditingDeleteCancel: event<Album>(),
  PortfolioAlbumCreatingSuccess: event<FilledAlbum & {album_file_ids: number[]}>(),
  PortfolioAlbumSavingSuccess: event<FilledAlbum>(),

  PortfolioFileSelect: event<{click_type: 'longpress' | 'click'}>(),
  PortfolioSelectedDelete: event<Selection>(),
  PortfolioSelectedDeleteConfirm: event<Selection>(),
})

/**
 * Album ids are strings in the store's photos and numbers here: ['12', '7'] becomes [12, 7].
 * Missing services or albums become empty lists. The return type is also the parameter type of
 * `PortfolioFileSavingSuccess`, so a change of fields here changes that event.
 */
export const convertPortfolioPhotoItemToAnalyticsData = (photo: PortfolioPhotoItem) => ({
  pfile_id: photo.id,
  portfolio_file_description: photo.title,
  portfolio_file_pservice_ids: photo.pservices?.map(({id}) => id) ?? [],
  portfolio_album_ids: photo.albumIds?.map(Number) ?? [],
  portfolio_file_type: 'image',
})

/** Any id but 0 counts as that of a stored photo, a local one too. */
export function convertPhotosDataToPhotoEditingAnalytics(firstPhotoId?: number, photoCount = 1) {
  const {PORTFOLIO_EDITING, PORTFOLIO_LOADING} = PortfolioAnalyticsScreenSources
  // Undefined and 0 are falsy and go on to the result for new photos. The photo count matters only
  // there: id 512 among 3 photos still gets an empty loading type, while no id among 3 gives
  // 'multi'.
  if (firstPhotoId) return {pfile_id: firstPhotoId, from_page: PORTFOLIO_EDITING, portfolio_loading_type: ''}
  return {
    pfile_id: 0,
    from_page: PORTFOLIO_LOADING,
    portfolio_loading_type: photoCount > 1 ? 'multi' : 'single',
  }
}
