import {usePersistCallback} from '@vandro/hooks'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {type PropsWithChildren, useEffect, useMemo, useReducer, useRef, useState} from 'react'
import type {StoriesConfig} from './getInAppStoryConfig'
import {loadStoriesConfig} from './loadStoriesConfig'
import {StoriesConfigContext, StoriesReloadContext} from './StoriesConfigContext'
import {useStoriesAvailableQuery} from './stories.generated'

interface Props extends PropsWithChildren {
  /** Empty while nobody is signed in. */
  profileId: string
}

/** Holds for the whole app whether the specialist gets stories, and the SDK's configuration for them. */
export function IASDataProvider({profileId, children}: Props) {
  const isSignedIn = profileId !== ''
  const {data, isError, refetch} = useStoriesAvailableQuery({}, {enabled: isSignedIn})
  const storiesAvailable = isSignedIn && data?.storiesAvailable === true
  const [reloadTrigger, loadAgain] = useReducer((count: number) => count + 1, 0)
  /** Whose first load has ended. The board asks for a reload as soon as it is there, before that. */
  const loadedOwner = useRef<string>(undefined)
  const reloadIas = usePersistCallback(() => {
    if (isError) void refetch()
    if (loadedOwner.current === profileId) loadAgain()
  })

  // A configuration carries its owner's id, tags and name: nobody else may see it, even for a frame.
  const [held, setHeld] = useState<{owner: string; config?: StoriesConfig}>({owner: profileId})
  if (held.owner !== profileId) setHeld({owner: profileId})

  // biome-ignore lint/correctness/useExhaustiveDependencies: the trigger is there to run it again.
  useEffect(() => {
    if (!storiesAvailable) return
    let isNewest = true
    loadStoriesConfig(profileId)
      .then(
        config => isNewest && setHeld({owner: profileId, config}),
        error =>
          logger.error(
            {msgData: {error}, tags: [DomainEnum.KE_STORIES]},
            `${LogTags.Stories} Error while setting ias config.`,
          ),
      )
      .finally(() => {
        if (isNewest) loadedOwner.current = profileId
      })
    return () => {
      isNewest = false
    }
  }, [profileId, storiesAvailable, reloadTrigger])

  const value = useMemo(() => ({storiesAvailable, config: held.config}), [storiesAvailable, held.config])
  return (
    <StoriesReloadContext value={reloadIas}>
      <StoriesConfigContext value={value}>{children}</StoriesConfigContext>
    </StoriesReloadContext>
  )
}
