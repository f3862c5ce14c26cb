import {StyleSheet, View} from 'react-native'
import {useInAppStoriesAvailable, useInAppStoriesConfigs} from '../config/StoriesConfigContext'
import {PADDING_TOP} from '../sizes'
import {InAppStoriesList} from './InAppStoriesList'
import {SkeletonLoader} from './SkeletonLoader'
import {StoriesListContainer} from './StoriesListContainer'

/** The row of stories. `storyId` names the story that a link wants opened. */
export function InAppStoriesContainer({storyId}: {storyId?: string}) {
  const isAvailable = useInAppStoriesAvailable()
  const config = useInAppStoriesConfigs()
  if (!isAvailable) return <View style={styles.gap} />
  if (config) return <InAppStoriesList {...config} storyId={storyId} />
  return (
    <StoriesListContainer>
      <SkeletonLoader />
    </StoriesListContainer>
  )
}

const styles = StyleSheet.create({gap: {height: PADDING_TOP}})
