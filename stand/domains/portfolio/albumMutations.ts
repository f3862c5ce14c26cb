/*
 * Answers the changes that callers make to the albums of their own portfolio. Each mutation passes
 * through onPortfolio, which checks the owner, and those that need an existing album may go on
 * through onAlbum, which looks it up. They change the shared portfolio objects in place, so later
 * queries see the result. Refusals are returned as answers with an error code, not thrown.
 */
import type {
  MutationChangeAlbumPfileLinkArgs,
  MutationChangeAlbumPfileSortArgs,
  MutationCreatePfileAlbumArgs,
  MutationDeletePfileAlbumArgs,
  MutationEditPfileAlbumArgs,
} from '@vandro/network/schema.generated'
import {ALBUMS_PHOTOS_LIMIT} from '~/modules/portfolio/data/records'
import type {Caller} from '../../contract'
import type {World} from '../../world'
import {createPortfolios} from './createPortfolios'
import type {Album, Portfolio} from './portfolio'
import {albumNode} from './views'

const DONE = {success: true}
const refused = (errorCode: string) => ({success: false, errorCode})

/** Why an album can't hold these photos, if it can't. */
function refusalOf(pfileIds: number[], {photos}: Portfolio) {
  // An empty list passes, so an album may be empty. Only gallery photos count here: the id of a
  // document is refused as not found.
  if (!pfileIds.every(id => photos.some(photo => photo.id === id))) return refused('PFILE_NOT_FOUND')
  return pfileIds.length > ALBUMS_PHOTOS_LIMIT ? refused('ALBUM_PFILES_LIMIT_EXCEEDED') : null
}

/**
 * Albums have numeric ids while the arguments carry strings, hence the comparison as strings.
 */
const findAlbum = ({albums}: Portfolio, albumId: string) => albums.find(({id}) => String(id) === albumId)

export function albumMutations(world: World) {
  const portfolios = world.use(createPortfolios)

  // The owner check comes before the portfolio is fetched, so a foreign prepId neither reads nor
  // creates one.
  const onPortfolio =
    <Args extends {prepId: string}>(change: (args: Args, portfolio: Portfolio, caller: Caller) => object) =>
    (args: Args, caller: Caller) =>
      args.prepId === caller.account.id
        ? change(args, portfolios.of(args.prepId), caller)
        : refused('FORBIDDEN')

  // For changes that can't fail once the album is found: their callback returns nothing and the
  // answer is DONE.
  const onAlbum = <Args extends {prepId: string; albumId: string}>(
    change: (args: Args, album: Album) => void,
  ) =>
    onPortfolio<Args>((args, portfolio) => {
      const album = findAlbum(portfolio, args.albumId)
      if (!album) return refused('ALBUM_NOT_FOUND')
      change(args, album)
      return DONE
    })

  return {
    createPfileAlbum: onPortfolio<MutationCreatePfileAlbumArgs>(({params}, portfolio, caller) => {
      // Repeated ids are dropped before the limit is checked, so 7, 7, 8 counts as two photos.
      const pfileIds = [...new Set(params.pfileIds.map(Number))]
      const refusal = refusalOf(pfileIds, portfolio)
      if (refusal) return refusal
      const album = {...params, id: portfolios.nextAlbumId(), pfileIds}
      portfolio.albums.unshift(album)
      return {...DONE, album: albumNode(album, portfolio, caller)}
    }),

    /** Makes all the changes or none. */
    changeAlbumPfileLink: onPortfolio<MutationChangeAlbumPfileLinkArgs>(({links}, portfolio) => {
      // The new lists wait here until all links have been checked, because a refusal halfway must
      // leave the albums as they were.
      const changed = new Map<Album, number[]>()
      for (const {albumId, operation, pfileId} of links) {
        const album = findAlbum(portfolio, albumId)
        if (!album) return refused('ALBUM_NOT_FOUND')
        // Starts from the list left by earlier links of this request. Adding 1 to an album of 1, 2
        // gives 2, 1: the photo moves to the end and isn't doubled.
        const others = (changed.get(album) ?? album.pfileIds).filter(id => id !== Number(pfileId))
        changed.set(album, operation === 'ADD' ? [...others, Number(pfileId)] : others)
      }
      // Only the final lists are checked, so a request may exceed the limit on the way if later
      // links bring it back.
      const refusal = [...changed.values()].map(ids => refusalOf(ids, portfolio)).find(Boolean)
      if (refusal) return refusal
      for (const [album, ids] of changed) album.pfileIds = ids
      return DONE
    }),

    /** The first photo has the highest number. */
    changeAlbumPfileSort: onAlbum<MutationChangeAlbumPfileSortArgs>(({params}, album) => {
      // A photo that the request doesn't mention counts as 0. With 3 for photo A, 9 for photo B
      // and nothing for photo C, the order becomes B, A, C.
      const placeOf = (id: number) => params.relations.find(({pfileId}) => Number(pfileId) === id)?.sort ?? 0
      album.sortType = params.sortType
      album.pfileIds.sort((one, other) => placeOf(other) - placeOf(one))
    }),

    editPfileAlbum: onAlbum<MutationEditPfileAlbumArgs>(({params}, album) => {
      album.name = params.name
    }),

    deletePfileAlbum: onPortfolio<MutationDeletePfileAlbumArgs>(({albumId}, portfolio) => {
      // Also when it is gone: the answer to its deletion may have been lost.
      portfolio.albums = portfolio.albums.filter(({id}) => String(id) !== albumId)
      return DONE
    }),
  }
}
