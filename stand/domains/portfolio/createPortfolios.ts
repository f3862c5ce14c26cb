import type {Portfolio} from './portfolio'
import {samplePortfolios} from './samplePortfolio'

export function createPortfolios() {
  const byAccount = new Map(samplePortfolios())
  let lastPfileId = 1000
  let lastAlbumId = 100

  return {
    of(accountId: string): Portfolio {
      const portfolio = byAccount.get(accountId) ?? {photos: [], albums: [], documents: []}
      byAccount.set(accountId, portfolio)
      return portfolio
    },
    nextPfileId: () => ++lastPfileId,
    nextAlbumId: () => ++lastAlbumId,
  }
}
