import {lazy, Suspense, useDeferredValue, useState} from 'react'
import type {FulltextSearchModalProps} from './useSearchSheet'

const Modal = lazy(async () => ({default: (await import('./FulltextSearchModal')).FulltextSearchModal}))

/** Fetches the sheet's code at the first opening. From then on the sheet stays mounted, and keeps its suggestions. */
export function LazyFulltextSearchModal(props: FulltextSearchModalProps) {
  const [wasOpened, setWasOpened] = useState(false)
  if (props.isVisible && !wasOpened) setWasOpened(true)
  // Deferred, it appears as soon as its code is there. React would hold a fallback, even an empty one, for 300 ms.
  const isWanted = useDeferredValue(wasOpened)
  return <Suspense>{isWanted && <Modal {...props} />}</Suspense>
}
