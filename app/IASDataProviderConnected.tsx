import {useAtomValue} from 'jotai'
import type {PropsWithChildren} from 'react'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {IASDataProvider} from '~/modules/stories'

/** The stories of whoever is signed in. */
export function IASDataProviderConnected({children}: PropsWithChildren) {
  return <IASDataProvider profileId={useAtomValue(profileIdAtom)}>{children}</IASDataProvider>
}
