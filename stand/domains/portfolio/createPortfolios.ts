/*
 * Keeps the portfolio of each account in memory, starting from the samples, and hands out the ids
 * of new photos and albums.
 */
import type {World} from '../../world'
import {createUploads} from '../chats/chatPictures'
import type {Pfile, Portfolio} from './portfolio'
import {samplePortfolios} from './samplePortfolio'

export function createPortfolios(world: World) {
  const byAccount = new Map(samplePortfolios())
  let lastPfileId = 1000
  let lastAlbumId = 100

  function of(accountId: string): Portfolio {
    // An unknown account gets an empty portfolio, stored at once so that later changes to it last.
    const portfolio = byAccount.get(accountId) ?? {photos: [], albums: [], documents: []}
    byAccount.set(accountId, portfolio)
    return portfolio
  }

  return {
    of,

    async addPhoto(accountId: string, file: File, about: Pick<Pfile, 'title' | 'serviceIds'>) {
      const [picture] = await world.use(createUploads).keep([file])
      const id = ++lastPfileId
      const created = Math.floor(Date.now() / 1000)
      // Put in front because photosOf relies on the newest photo being first.
      of(accountId).photos.unshift({...about, id, status: 'NEW', original: picture?.original ?? '', created})
      return id
    },

    nextAlbumId: () => ++lastAlbumId,
  }
}
