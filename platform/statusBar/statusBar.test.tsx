/*
 * Follows one stack of three entries through the browser's status bar and reads the style from the
 * last recorded call.
 */
import {recordedCalls} from '../recorder'
import {statusBar} from './index.web'

const shown = () => recordedCalls('statusBar').at(-1)?.args[0]

test('each entry lies over the earlier ones until it goes, in whatever order they go', () => {
  const app = statusBar.push({barStyle: 'dark-content', backgroundColor: 'white'})
  const toast = statusBar.push({barStyle: 'light-content', backgroundColor: 'green'})
  // An undefined style counts as left out, so the toast's "light-content" still shows.
  const gallery = statusBar.push({barStyle: undefined, backgroundColor: 'black'})
  expect(shown()).toEqual({barStyle: 'light-content', backgroundColor: 'black'})

  toast.pop()
  expect(shown()).toEqual({barStyle: 'dark-content', backgroundColor: 'black'})

  // The new style replaces the old one whole: white is gone too, as the last entry shows below.
  app.replace({barStyle: 'light-content'})
  gallery.pop()
  // A second `pop` of the same entry changes nothing.
  toast.pop()
  expect(shown()).toEqual({barStyle: 'light-content'})

  app.pop()
  expect(shown()).toEqual({})
})
