/*
 * Counts how often components render in and around a chat's list for one typed letter, one
 * reaction and one incoming message, with 50 messages and then with 5,000. Both runs share one
 * page and one render watch, so each step waits for stillness, takes its count and clears the
 * watch for the next.
 */
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {Chat, HIGH_TEXT} from './Chat'
import {expect, test} from './test'
import {COUNTS, noteCount, watchRenders} from './watchRenders'

const FEW = 50
const PATIENTLY = {timeout: 40_000}

type Renders = Awaited<ReturnType<typeof watchRenders>>

async function countDrawings(app: App, stand: Stand, renders: Renders, size: number) {
  const {page} = app
  const chat = new Chat(app, stand)
  const history = await chat.openWithHistory(size)
  // The field is no longer empty when the measured letter comes, so the count is that of an
  // ordinary letter.
  await chat.input.fill('Д')

  async function countWhenStill() {
    await renders.waitUntilStill()
    const count = await renders.countAround('chat_list_scroll_view')
    await renders.forget()
    return count
  }

  // Throws away what opening the chat and the first letter have drawn. Otherwise it would be
  // counted for the next letter.
  await countWhenStill()
  const mounted = await chat.rows.count()

  await page.keyboard.type('а')
  const letter = await countWhenStill()

  const newest = history.at(-1)
  if (newest) chat.server.react(newest, chat.record.partner, 'REACTION_TYPE_OK')
  await expect(page.getByTestId('message_reactions')).toBeVisible(PATIENTLY)
  const reaction = await countWhenStill()

  await expect(chat.row(chat.clientWrites({text: HIGH_TEXT, isRead: true}))).toBeInViewport(PATIENTLY)
  const message = await countWhenStill()

  // The next run opens its chat in the same page and must not meet the handlers of this one.
  // Errors of handlers still at work are swallowed.
  await page.unrouteAll({behavior: 'ignoreErrors'})
  return {letter, reaction, message, mounted}
}

test(
  'a letter, a reaction and a message draw no more with 5,000 messages than with 50',
  COUNTS,
  async ({app, stand}) => {
    test.slow()
    const renders = await watchRenders(app.page)
    const few = await countDrawings(app, stand, renders, FEW)
    const many = await countDrawings(app, stand, renders, 5000)

    noteCount('Chat of 5,000: rows mounted', many.mounted)
    for (const cause of ['letter', 'reaction', 'message'] as const) {
      noteCount(`Chat of 5,000: renders in the list for a ${cause}`, many[cause].inside)
      noteCount('Chat of 50: the same', few[cause].inside)
    }
    expect(many.mounted).toBeLessThan(FEW)
    // Outside the list, the count follows the timers of the typing signal and of the header, not the messages.
    expect(many.letter.inside).toBe(0)
    for (const cause of ['reaction', 'message'] as const) {
      // A watch that counts nothing would pass the upper bound too, since 0 is below any count.
      expect(many[cause].inside, cause).toBeGreaterThan(0)
      expect(many[cause].inside, cause).toBeLessThanOrEqual(few[cause].inside)
    }
  },
)
