/*
 * Turns stored photos and albums into the answers of the two APIs, the records for mobile and the
 * nodes for the gateway. Both take an album's photos from photosOf, so they show the same order.
 */
import type {Caller} from '../../contract'
import {siteOf} from '../../siteOf'
import {ALL_NODES} from '../specialties/catalogue'
import {type Album, type Pfile, type Portfolio, photosOf} from './portfolio'

const STATUS_CODES = {APPROVED: '1', REJECTED: '2', NEW: '3'}
/**
 * Numbers, whereas the status codes above are strings.
 */
const SORT_CODES = {NEW: 1, OLD: 2, CUSTOM: 3}
const REJECTION = {key: 'pfile', status: 'REJECTED', comment: 'На фото видны контакты'}

/**
 * Ids that the catalogue doesn't know are left out, so the result may be shorter than the input.
 */
export const servicesOf = (ids: number[]) =>
  ids.flatMap(id => {
    const node = ALL_NODES.find(candidate => candidate.id === String(id))
    return node ? {id, name: node.title.toLowerCase()} : []
  })

/** An album without photos has nothing to share. */
const shareLinkOf = ({id, pfileIds}: Album, caller: Caller) =>
  pfileIds.length > 0 ? `${siteOf(caller)}/profile/${caller.account.id}/albums/${id}` : ''

/** As the mobile API tells of a file. */
export const pfileRecord = ({id, title, status, original, serviceIds}: Pfile, caller: Caller) => ({
  id,
  title,
  status: STATUS_CODES[status],
  host: String(caller.headers.host),
  original,
  pservices: servicesOf(serviceIds),
})

export function albumRecord(album: Album, portfolio: Portfolio, caller: Caller) {
  // The ids and the preview come from this sorted list, not from the stored one, so the preview is
  // the photo shown first.
  const photos = photosOf(album, portfolio)
  return {
    id: album.id,
    name: album.name,
    pfileIds: photos.map(({id}) => id),
    preview: photos[0] ? siteOf(caller) + photos[0].original : '',
    sortType: SORT_CODES[album.sortType],
    shareLink: shareLinkOf(album, caller),
  }
}

/** As the gateway tells of a file. */
export const pfileNode = ({id, status, original, created}: Pfile, caller: Caller) => ({
  _id: id,
  status,
  type: 'image',
  url: `//${caller.headers.host}${original}`,
  moderation: status === 'REJECTED' ? {...REJECTION, value: String(id)} : null,
  created: {timestamp: created},
})

export function albumNode(album: Album, portfolio: Portfolio, caller: Caller) {
  const files = photosOf(album, portfolio).map(photo => pfileNode(photo, caller))
  // The spread passes on pfileIds in stored order, while files has the shown order. For an empty
  // album preview is undefined.
  return {...album, _id: album.id, files, preview: files[0], shareLink: shareLinkOf(album, caller)}
}
