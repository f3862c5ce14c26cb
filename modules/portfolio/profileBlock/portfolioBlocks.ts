/*
 * Turns the query's answer into a fixed pair, albums and then photos, told apart by `code`. Albums
 * keep the order of the answer, while photos are filtered and sorted here. Rejected photos stay in
 * the pair, and `withShownItems` takes them out for display.
 */
import {nonNullable} from '@vandro/utils/guards'
import type {PrepPortfolioDataQuery} from './portfolioData.generated'

export enum PortfolioBlockCode {
  album = 'album',
  image = 'image',
}

const portfolioBlockTitleByCode = {album: 'Альбомы', image: 'Фотографии'}

const PFILE_STATUS_NEW = 'NEW'
const PFILE_STATUS_REJECTED = 'REJECTED'

export type Pfile = NonNullable<NonNullable<PrepPortfolioDataQuery['prepPortfolioPfiles']>[number]>

interface AlbumSummary {
  id: number
  name: string
  /** Begins with "//"; empty for an album without a cover. */
  preview: string
  pfiles: unknown[]
}

export type AlbumsBlock = {code: PortfolioBlockCode.album; title: string; details: AlbumSummary[]}
export type PhotosBlock = {code: PortfolioBlockCode.image; title: string; details: Pfile[]}
export type PortfolioBlock = AlbumsBlock | PhotosBlock

export const isRejected = ({status}: Pfile) => status === PFILE_STATUS_REJECTED

/** Those that wait for the moderator come first; among equals, the later one. */
function comparePfiles(one: Pfile, other: Pfile) {
  // NEW against APPROVED gives 0 - 1 = -1, which puts the NEW one first; 0 leaves the choice to
  // the time.
  const byStatus = Number(other.status === PFILE_STATUS_NEW) - Number(one.status === PFILE_STATUS_NEW)
  // Times 9 and 10 give 1, so the later goes ahead; if either is missing, the pair counts as
  // equal.
  const [oneTime, otherTime] = [one.created?.timestamp, other.created?.timestamp]
  return byStatus || (oneTime && otherTime ? otherTime - oneTime : 0)
}

export function toPortfolioBlocks(answer: PrepPortfolioDataQuery | undefined): [AlbumsBlock, PhotosBlock] {
  // A gap at any level becomes an empty list, so an undefined answer still yields both blocks.
  const albums = (answer?.me?.profile?.albums?.edges ?? [])
    .flatMap(edge => edge?.node ?? [])
    .map(({_id, name, preview, files}) => ({
      id: Number(_id),
      name,
      preview: preview?.url ?? '',
      pfiles: files ?? [],
    }))
  // The filters make a new array, so the sort, which works in place, leaves the query's own data
  // untouched.
  const photos = (answer?.prepPortfolioPfiles ?? [])
    .filter(nonNullable)
    .filter(({type}) => type === 'image')
    .sort(comparePfiles)
  return [
    {code: PortfolioBlockCode.album, title: portfolioBlockTitleByCode.album, details: albums},
    {code: PortfolioBlockCode.image, title: portfolioBlockTitleByCode.image, details: photos},
  ]
}

/** Rejected photos are neither counted nor drawn. */
export const withShownItems = (block: PortfolioBlock): PortfolioBlock =>
  block.code === PortfolioBlockCode.image
    ? {...block, details: block.details.filter(file => !isRejected(file))}
    : block
