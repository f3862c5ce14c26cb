import {accountAtom} from '@vandro/ke-common/account/accountState'
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import throttle from 'lodash/throttle'
import {useSaveKeSearchViewedSnippetMutation} from './viewedSnippets.generated'

const SEND_EVERY_MS = 3000

const queueAtom = accountAtom<string[]>([])

/** Tells the server which fresh orders the specialist has seen: the first at once, further ones in batches. */
class ViewedSnippetsTracker {
  get snippetIdsToTrack() {
    return getDefaultStore().get(queueAtom)
  }

  track = (orderId: string) => {
    getDefaultStore().set(queueAtom, ids => [...ids, orderId])
    void this.sendDebouncedEvent()
  }

  sendEvents = async () => {
    const snippetIds = this.snippetIdsToTrack
    if (snippetIds.length === 0) return
    getDefaultStore().set(queueAtom, [])
    // A lost report only leaves these orders fresh.
    await useSaveKeSearchViewedSnippetMutation.fetcher({snippetIds})().catch(noop)
  }

  /** Throttled, whatever its name says: the tracker of the analytics names it so too. */
  sendDebouncedEvent = throttle(this.sendEvents, SEND_EVERY_MS, {leading: true, trailing: true})
}

export const viewedSnippetsTracker = new ViewedSnippetsTracker()
