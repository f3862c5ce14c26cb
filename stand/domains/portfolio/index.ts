/*
 * Connects the portfolios to the gateway and the mobile API. Both read and change the same objects
 * from createPortfolios, so a photo uploaded through mobile shows up in the gateway's answers too.
 * While starting, the domain also adds its reviewed orders to the order fields and its albums to
 * the "me" profile.
 */
import type {Caller, CreateDomain} from '../../contract'
import {Refusal} from '../../refusal'
import {isPicture} from '../chats/chatPictures'
import {createOrderFields} from '../orders/createOrderFields'
import {createMe} from '../profile/createMe'
import {albumMutations} from './albumMutations'
import {createPortfolios} from './createPortfolios'
import {REVIEWED_ORDERS} from './reviewedOrders'
import {albumNode, albumRecord, pfileNode, pfileRecord} from './views'

export const domain: CreateDomain = world => {
  const portfolios = world.use(createPortfolios)

  world.use(createOrderFields).addPastOrders(REVIEWED_ORDERS)
  world.use(createMe).addProfileFields({
    albums({first}: {first?: number}, caller: Caller) {
      const portfolio = portfolios.of(caller.account.id)
      // Without `first` the slice takes all albums. The total counts all of them either way.
      const edges = portfolio.albums
        .slice(0, first)
        .map(album => ({node: albumNode(album, portfolio, caller)}))
      return {totalCount: portfolio.albums.length, edges}
    },
  })

  return {
    query: {
      // Asking for somebody else's photos gives an empty list rather than an error.
      prepPortfolioPfiles: ({prepId}, caller) =>
        prepId === caller.account.id
          ? portfolios.of(prepId).photos.map(photo => pfileNode(photo, caller))
          : [],
    },
    mutation: albumMutations(world),
    mobile: {
      getPfiles(_data, caller) {
        const portfolio = portfolios.of(caller.account.id)
        return {
          // The id under which the app uploads them.
          categories: [{id: '1579265997', name: 'Фото работ'}],
          pfiles: portfolio.photos.map(photo => pfileRecord(photo, caller)),
          albums: portfolio.albums.map(album => albumRecord(album, portfolio, caller)),
        }
      },

      async uploadPfile({file, title, vc_ids, albumIds}, {account}) {
        // Checked before anything is stored, so a refused file leaves no trace in the portfolio.
        if (!file || !isPicture(file))
          throw new Refusal({detail: 'Загрузите фото в формате JPG, PNG или GIF'})
        const id = await portfolios.addPhoto(account.id, file, {title, serviceIds: vc_ids})
        // Album ids that match none of the caller's albums are passed over silently. The new photo
        // goes to the end of each chosen album, which matters only for the sort type "CUSTOM".
        for (const album of portfolios.of(account.id).albums)
          if (albumIds.includes(String(album.id))) album.pfileIds.push(id)
        return {pfile_id: id}
      },

      changePfile({pfile_id, title, vc_ids}, {account}) {
        const photo = portfolios.of(account.id).photos.find(({id}) => id === pfile_id)
        if (!photo) throw new Refusal({detail: 'Такого фото нет в анкете'})
        // Albums hold only ids, so changing the photo itself is enough for them to show the new
        // title.
        Object.assign(photo, {title, serviceIds: vc_ids})
      },

      delPfiles(ids, {account}) {
        const portfolio = portfolios.of(account.id)
        // Deleting 1 and 2 removes an album of 1, 2, turns one of 2, 3 into 3 and leaves an empty
        // one alone. The album filter must run before the ids are stripped, or albums emptied just
        // now would look like those that were empty before.
        const stays = (id: number) => !ids.includes(id)
        portfolio.photos = portfolio.photos.filter(({id}) => stays(id))
        portfolio.documents = portfolio.documents.filter(({id}) => stays(id))
        // An album goes with its last photo; one that was empty before stays.
        portfolio.albums = portfolio.albums
          .filter(({pfileIds}) => pfileIds.length === 0 || pfileIds.some(stays))
          .map(album => ({...album, pfileIds: album.pfileIds.filter(stays)}))
      },
    },
  }
}
