/*
 * Draws the feed as a row of pressable cards and, over it, the reader while a story is shown. A
 * tap goes through `clickStory` to `reader`, which calls `show` here; `showStory` and
 * `closeReader` of a manager arrive the same way, so this list has to be mounted for a story to
 * appear. Seen ids live in the state for drawing and in the key-value store for the next time.
 */
import {useEffect, useRef, useState} from 'react'
import {Pressable, ScrollView} from 'react-native'
import {keyValueStore} from '../keyValueStore'
import {readStored} from '../keyValueStore/readStored'
import {answerAsTold} from '../recorder'
import type {StoriesList as Contract} from './contract'
import {clickStory, userOf} from './createStoryManager'
import {type PlaceholderStory, placeholderStories} from './placeholderStories'
import {reader} from './reader'
import {StoryReader} from './StoryReader'

/** A few plain cards in the place of the SDK's feed. */
export const StoriesList: Contract = props => {
  const {manager, appearance, renderStory} = props
  const [stories, setStories] = useState<PlaceholderStory[]>([])
  const [shown, setShown] = useState<PlaceholderStory | null>(null)
  const [seenIds, setSeenIds] = useState<string[]>([])
  // The effect runs once and would otherwise keep calling the callbacks of the first render.
  const latest = useRef(props)
  latest.current = props

  useEffect(() => {
    // Like the SDK, it remembers for each specialist what was seen.
    const seenKey = `seenStories.${userOf(latest.current.manager)}`
    const readSeen = () => readStored<string[]>(seenKey, [])

    async function load() {
      // A failed load counts as an empty feed, so `onLoadEnd` still comes, with a length of 0.
      const feed = await answerAsTold('stories', 'load', [], placeholderStories).catch(() => [])
      const seen = await readSeen()
      // Added, not put in place: a story opened while the store was being read stays seen.
      // Repeated ids do no harm, as the list is only searched.
      setSeenIds(ids => [...ids, ...seen])
      setStories(feed)
      latest.current.onLoadEnd({defaultListLength: feed.length, favoriteListLength: 0})
    }
    async function show(story: PlaceholderStory | null) {
      setShown(story)
      if (!story) return
      setSeenIds(ids => [...ids, story.id])
      // Read again from the store, because `seenIds` in here is still that of the first render.
      // The set keeps an id from being stored twice.
      const ids = new Set([...(await readSeen()), story.id])
      await keyValueStore.setItem(seenKey, JSON.stringify([...ids]))
    }
    latest.current.onViewModel({reload: load})
    void load()
    return reader.add(show)
  }, [])

  const {card, topPadding, bottomPadding} = appearance.storiesList
  return (
    <>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{gap: card.gap, paddingTop: topPadding, paddingBottom: bottomPadding}}
      >
        {stories.map((story, index) => (
          <Pressable key={story.id} role="button" onPress={() => clickStory(manager, story)}>
            {renderStory({
              story: {...story, opened: story.opened || seenIds.includes(story.id)},
              isFirstItem: index === 0,
              isLastItem: index === stories.length - 1,
            })}
          </Pressable>
        ))}
      </ScrollView>
      {shown && <StoryReader story={shown} manager={manager} />}
    </>
  )
}
