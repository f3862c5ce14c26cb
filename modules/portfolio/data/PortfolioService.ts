/*
 * Makes the album mutations callable outside React components, as plain functions from variables
 * to a promise of the answer.
 */
import {
  useChangeAlbumPfileLinkMutation,
  useChangeAlbumPfileSortMutation,
  useCreatePfileAlbumMutation,
  useDeletePfileAlbumMutation,
  useEditPfileAlbumMutation,
} from './albums.generated'
import {AlbumSortType} from './records'

/**
 * `fetcher(variables)` only prepares the request; the second call sends it. No hook runs here.
 */
const send =
  <Variables, Data>({fetcher}: {fetcher(variables: Variables): () => Promise<Data>}) =>
  (variables: Variables) =>
    fetcher(variables)()

export const PortfolioService = {
  changeAlbumPfileSort: send(useChangeAlbumPfileSortMutation),
  changeAlbumPfileLink: send(useChangeAlbumPfileLinkMutation),
  createAlbum: send(useCreatePfileAlbumMutation),
  editAlbum: send(useEditPfileAlbumMutation),
  deleteAlbum: send(useDeletePfileAlbumMutation),
}

const SORT_TYPES: Record<string, AlbumSortType> = {
  NEW: AlbumSortType.ASC,
  OLD: AlbumSortType.DESC,
  CUSTOM: AlbumSortType.CUSTOM,
}

/**
 * Gives undefined for a sort type that isn't in the table.
 */
export const remapSortTypeFromGraphql = (sortType: string): AlbumSortType | undefined => SORT_TYPES[sortType]
