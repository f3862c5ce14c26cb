import {StyleSheet, View} from 'react-native'
import {useInAppStoriesAvailable, useInAppStoriesConfigs} from '../config/StoriesConfigContext'
import {PADDING_TOP} from '../sizes'
import {InAppStoriesList} from './InAppStoriesList'
import {SkeletonLoader} from './SkeletonLoader'
import {StoriesListContainer} from './StoriesListContainer'

interface Props {
  /** The story that a link wants opened. */
  storyId?: string
  /** The row keeps its outline while the screen has more urgent things to draw. */
  isDeferred?: boolean
}

/** The row of stories. */
export function InAppStoriesContainer({storyId, isDeferred}: Props) {
  const isAvailable = useInAppStoriesAvailable()
  const config = useInAppStoriesConfigs()
  if (!isAvailable) return <View style={styles.gap} />
  if (config && !isDeferred) return <InAppStoriesList {...config} storyId={storyId} />
  return (
    <StoriesListContainer>
      <SkeletonLoader />
    </StoriesListContainer>
  )
}

const styles = StyleSheet.create({gap: {height: PADDING_TOP}})
