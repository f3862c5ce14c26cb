/*
 * Draws one configuration's feed under a skeleton that fades away, and passes on what the feed
 * reports. The end of a load goes through countStories into the store, comes back as hasStories
 * and starts the fade. The view model travels the other way: the list hands it over, and the
 * reload listener calls it when a new configuration arrives.
 */
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {useEffect, useRef} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {StoriesList} from '~/platform/stories'
import type {StoriesLoadResult, StoriesViewModel} from '~/platform/stories/contract'
import {useStoriesAnalytics} from '../analytics/useStoriesAnalytics'
import {InAppStoryComponent} from '../card/InAppStoryComponent'
import type {StoriesConfig} from '../config/getInAppStoryConfig'
import {useIASReloadListener} from '../config/StoriesConfigContext'
import {
  getHasStoriesEverBeenFetched,
  getIsStoriesVisible,
  setIasStoriesCount,
  setStoriesHaveEverBeenFetched,
} from '../iasStories'
import {openStoryLink} from './openStoryLink'
import {SkeletonLoader} from './SkeletonLoader'
import {StoriesListContainer} from './StoriesListContainer'
import {useLinkedStory} from './useLinkedStory'

const STORIES_LIST_CONTAINER_LOCATOR = 'stories_list_container'

const FADE_MS = 100
/** The design leaves the list a touch short of opaque. */
const LIST_OPACITY = 0.99

export function InAppStoriesList({storyId, ...config}: StoriesConfig & {storyId?: string}) {
  const {storyManager, appearanceManager} = config
  const dispatch = useAppDispatch()
  const viewModel = useRef<StoriesViewModel>(undefined)
  useIASReloadListener(viewModel)
  useLinkedStory(storyId, config)

  // The handler belongs to a manager, and a rebuilt configuration brings another manager, so it is
  // set again for each.
  useEffect(() => {
    storyManager.setLinkHandler(({data}) => openStoryLink(data.url, storyManager))
  }, [storyManager])

  // Read from the store, so a row that mounts again with a count kept from before starts its fade
  // without waiting for its own load.
  const hasStories = useAppSelector(
    state => getHasStoriesEverBeenFetched(state) && getIsStoriesVisible(state),
  )
  // One value drives both layers: at 0.5 the skeleton's opacity is 0.5 and the list's 0.495.
  // Nothing takes it back to 0 while the row is mounted, so a reload doesn't bring the skeleton
  // back.
  const fade = useSharedValue(0)
  useEffect(() => {
    if (hasStories) fade.set(withTiming(1, {duration: FADE_MS}))
  }, [hasStories, fade])
  const skeletonFade = useAnimatedStyle(() => ({opacity: 1 - fade.get()}))
  const listFade = useAnimatedStyle(() => ({opacity: LIST_OPACITY * fade.get()}))

  // An empty load keeps the earlier count: after a feed of 5, lengths 0 and 0 leave 5 in the
  // store, and the row stays visible.
  function countStories({defaultListLength, favoriteListLength}: StoriesLoadResult) {
    if (defaultListLength > 0 || favoriteListLength > 0) dispatch(setIasStoriesCount(defaultListLength))
    dispatch(setStoriesHaveEverBeenFetched(true))
  }

  // The list is mounted while still transparent, because its own onLoadEnd is what lets the fade
  // begin.
  return (
    <StoriesListContainer testID={STORIES_LIST_CONTAINER_LOCATOR}>
      <Reports storyManager={storyManager} />
      <Animated.View style={[StyleSheet.absoluteFill, skeletonFade]}>
        <SkeletonLoader />
      </Animated.View>
      <Animated.View style={listFade}>
        <StoriesList
          manager={storyManager}
          appearance={appearanceManager}
          renderStory={item => <InAppStoryComponent {...item} {...config} />}
          onLoadEnd={countStories}
          onViewModel={model => {
            // A ref is enough, since the view model is needed in an effect and storing it
            // shouldn't draw the row again.
            viewModel.current = model
          }}
        />
      </Animated.View>
    </StoriesListContainer>
  )
}

/** A component of its own, so that a header which folds or opens draws no story again. */
function Reports({storyManager}: Pick<StoriesConfig, 'storyManager'>) {
  const {onStoryBlockClick} = useStoriesAnalytics()
  // What onStoryClick returns serves as the effect's cleanup, run before another manager or
  // callback is connected and on unmount.
  useEffect(() => storyManager.onStoryClick(onStoryBlockClick), [storyManager, onStoryBlockClick])
  return null
}
