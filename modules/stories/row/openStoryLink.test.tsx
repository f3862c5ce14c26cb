/*
 * Opens links of several forms and listens to the story reader meanwhile, to check which of them
 * close it.
 */
import {stories} from '~/platform/stories'
import {reader} from '~/platform/stories/reader'
import {openStoryLink} from './openStoryLink'

// Keeps the test from opening a real window.
jest.spyOn(window, 'open').mockReturnValue({} as Window)

test.each([
  ['kedesk-react-app://zelko.example/balance', true],
  ['kedesk-react-app://&sub1=order&sub2=77', true],
  ['kedesk-app://balance', true],
  ['https://zelko.example/help', false],
])('the link %s closes the story reader: %s', (url, closes) => {
  const manager = stories.createManager({apiKey: '', userId: '', tags: [], placeholders: {}, lang: 'ru'})
  const shown: unknown[] = []
  const end = reader.add(story => shown.push(story))
  openStoryLink(url, manager)
  end()
  // Closing reaches the listener as a single null. The listener is already removed here, so the
  // close has to happen within the call itself.
  expect(shown).toEqual(closes ? [null] : [])
})
