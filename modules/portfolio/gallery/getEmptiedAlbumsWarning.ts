import {plural} from '@vandro/utils/plural'
import type {PfileAlbum} from '../data/records'

/** The server removes an album together with its last photo. One that is empty already is named too. */
export function getEmptiedAlbumsWarning(albums: PfileAlbum[], deletedIds: number[]) {
  const deleted = new Set(deletedIds)
  const emptied = albums.filter(({pfileIds}) => pfileIds.every(id => deleted.has(id)))
  const count = emptied.length
  if (count > 1)
    return `В ${count} ${plural(count, 'альбоме', 'альбомах', 'альбомах')} не останется фото и они тоже будут удалены`
  return emptied[0] && `В альбоме «${emptied[0].name}» не останется фото и он тоже будет удален`
}
