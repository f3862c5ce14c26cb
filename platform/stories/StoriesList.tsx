import {useEffect, useRef, useState} from 'react'
import {Pressable, ScrollView} from 'react-native'
import {answerAsTold} from '../recorder'
import type {StoriesList as Contract, Story} from './contract'
import {clickStory} from './createStoryManager'
import {placeholderStories} from './placeholderStories'

/** A few plain cards in the place of the SDK's feed. */
export const StoriesList: Contract = props => {
  const {manager, appearance, renderStory} = props
  const [stories, setStories] = useState<Story[]>([])
  const latest = useRef(props)
  latest.current = props

  useEffect(() => {
    async function load() {
      latest.current.onLoadStart?.()
      const feed = await answerAsTold('stories', 'load', [], placeholderStories).catch(() => [])
      setStories(feed)
      latest.current.onLoadEnd({defaultListLength: feed.length, favoriteListLength: 0})
    }
    latest.current.onViewModel({reload: load})
    load()
  }, [])

  function open(id: string) {
    clickStory(manager, id)
    setStories(stories.map(story => (story.id === id ? {...story, opened: true} : story)))
  }

  const {card, topPadding, bottomPadding} = appearance.storiesList
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{gap: card.gap, paddingTop: topPadding, paddingBottom: bottomPadding}}
    >
      {stories.map((story, index) => (
        <Pressable key={story.id} onPress={() => open(story.id)}>
          {renderStory({story, isFirstItem: index === 0, isLastItem: index === stories.length - 1})}
        </Pressable>
      ))}
    </ScrollView>
  )
}
