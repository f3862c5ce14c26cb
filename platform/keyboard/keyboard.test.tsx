/*
 * Moves the keyboard by hand and notes what subscribers hear: a repeated height or a second
 * `dismiss` adds no event, and an ended subscription hears nothing more.
 */
import {keyboard, keyboardHand} from './index.web'

test('as on Android, only "did" events come, once for each change', () => {
  const events: [string, number][] = []
  const ends = (['willShow', 'didShow', 'willHide', 'didHide'] as const).map(event =>
    keyboard.subscribe(event, ({height}) => events.push([event, height])),
  )

  keyboardHand.keyboard(300)
  keyboardHand.keyboard(300)
  keyboard.dismiss()
  keyboard.dismiss()
  expect(events).toEqual([
    ['didShow', 300],
    ['didHide', 0],
  ])

  for (const end of ends) end()
  keyboardHand.keyboard(300)
  expect(events).toHaveLength(2)
})
