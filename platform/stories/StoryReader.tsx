/*
 * Shows one story on a full page with its title, text, an optional link and a way to close. It
 * holds no state: closing tells `reader`, and the list that listens there takes the page away.
 */
import {StyleSheet, Text, View} from 'react-native'
import {Window} from '../window'
import type {StoryManager} from './contract'
import {clickLink} from './createStoryManager'
import type {PlaceholderStory} from './placeholderStories'
import {reader} from './reader'

/**
 * Null stands for no story. The window's own request to close and the button both end here.
 */
const close = () => reader.tellAll(null)

/** A plain page in the place of the SDK's reader. */
export function StoryReader({story, manager}: {story: PlaceholderStory; manager: StoryManager}) {
  // With a placeholder `name` of "Anna", "Hi, %name%" becomes "Hi, Anna"; a place without a
  // matching placeholder stays as written. A null `link` leaves its button out.
  const {title, text, backgroundColor, link} = story
  return (
    <Window onRequestClose={close}>
      <View testID="story_reader" style={[styles.page, {backgroundColor}]}>
        <Text style={styles.title}>
          {title.replace(/%(\w+)%/g, (place, key) => manager.placeholders[key] ?? place)}
        </Text>
        <Text style={styles.text}>{text}</Text>
        {link !== null && (
          <Text role="button" style={styles.button} onPress={() => clickLink(manager, link)}>
            Подробнее
          </Text>
        )}
        <Text role="button" style={styles.button} onPress={close}>
          Закрыть
        </Text>
      </View>
    </Window>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24},
  title: {color: 'white', fontSize: 28, textAlign: 'center'},
  text: {color: 'white', fontSize: 17, lineHeight: 24, textAlign: 'center'},
  button: {color: 'white', fontSize: 17, padding: 12},
})
