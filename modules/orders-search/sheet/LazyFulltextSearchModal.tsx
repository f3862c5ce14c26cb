import {usePersistCallback} from '@vandro/hooks'
import {checkNetworkConnection} from '@vandro/ke-common/loading/checkNetworkConnection'
import {logger} from '@vandro/ke-logger'
import {useEffect, useState} from 'react'
import {SUGGEST_TAGS} from '~/entities/ke-orders-entity'
import type {FulltextSearchModalProps} from './useSearchSheet'

/** Fetches the sheet's code at the first opening. From then on the sheet stays mounted, and keeps its suggestions. */
export function LazyFulltextSearchModal(props: FulltextSearchModalProps) {
  const [code, setCode] = useState<typeof import('./FulltextSearchModal')>()

  // In a browser the code takes the network. The board stays usable without it, and the next tap asks again.
  const giveUp = usePersistCallback((error: unknown) => {
    logger.error({msgData: {error}, tags: SUGGEST_TAGS}, 'Failed to load the search sheet')
    props.onClose()
    void checkNetworkConnection()
  })

  const isMissing = props.isVisible && !code
  useEffect(() => {
    if (isMissing) import('./FulltextSearchModal').then(setCode, giveUp)
  }, [isMissing, giveUp])

  return code ? <code.FulltextSearchModal {...props} /> : null
}
