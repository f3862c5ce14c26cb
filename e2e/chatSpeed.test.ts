import type {Page} from '@playwright/test'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {Chat} from './Chat'
import {expect, test} from './test'
import {watchRenders} from './watchRenders'

/** So high that 50 of them more than fill what the list keeps mounted. */
const TEXT = 'Здравствуйте!\nНужно положить плитку.\nМатериалы куплены.\nКогда сможете?\nСообщение'
const FEW = 50
const PATIENTLY = {timeout: 40_000}

type Renders = Awaited<ReturnType<typeof watchRenders>>

/** Each page brings the whole chat, with copies of its oldest message in front: the stand would take seconds for them. */
function lengthenHistory(page: Page, copies: number) {
  return page.route(/warp/, async route => {
    const body = route.request().postData() ?? ''
    if (!body.includes('ChatWidgetMessengerChatMessages')) return route.fallback()
    const response = await route.fetch({postData: body.replace('"first":30', `"first":${FEW * 2}`)})
    const json = await response.json()
    const {messages} = json.data.messengerChatMessages
    messages.unshift(
      ...Array.from({length: copies}, (_, index) => ({...messages[0], _id: String(index + 1)})),
    )
    return route.fulfill({response, json})
  })
}

async function countDrawings(app: App, stand: Stand, renders: Renders, size: number) {
  const {page} = app
  const chat = new Chat(app, stand)
  const history = chat.fill(FEW, {text: TEXT, isRead: true})
  stand.journal.clear()
  await lengthenHistory(page, size - FEW)
  await chat.open()
  await expect(chat.row(history.at(-1))).toBeInViewport(PATIENTLY)
  await chat.expectLive()
  await chat.input.fill('Д')

  async function countWhenStill() {
    const counts: number[] = []
    async function isStill() {
      counts.push(await renders.count())
      return counts.at(-1) === counts.at(-3)
    }
    await expect.poll(isStill, {intervals: [700], ...PATIENTLY}).toBe(true)
    const count = await renders.countAround('chat_list_scroll_view')
    await renders.forget()
    return count
  }

  await countWhenStill()
  const mounted = await chat.rows.count()

  await page.keyboard.type('а')
  const letter = await countWhenStill()

  for (const last of history.slice(-1)) chat.server.react(last, chat.record.partner, 'REACTION_TYPE_OK')
  await expect(page.getByTestId('message_reactions')).toBeVisible(PATIENTLY)
  const reaction = await countWhenStill()

  await expect(chat.row(chat.clientWrites({text: TEXT, isRead: true}))).toBeInViewport(PATIENTLY)
  const message = await countWhenStill()

  await page.unrouteAll({behavior: 'ignoreErrors'})
  return {letter, reaction, message, mounted}
}

test('a letter, a reaction and a message draw no more with 5,000 messages than with 50', async ({
  app,
  stand,
}) => {
  test.slow()
  const renders = await watchRenders(app.page)
  const few = await countDrawings(app, stand, renders, FEW)
  const many = await countDrawings(app, stand, renders, 5000)

  expect(many.mounted).toBeLessThan(FEW)
  // Outside the list, the count follows the timers of the typing signal and of the header, not the messages.
  expect(many.letter.inside).toBe(0)
  for (const cause of ['reaction', 'message'] as const) {
    expect(many[cause].inside, cause).toBeGreaterThan(0)
    expect(many[cause].inside, cause).toBeLessThanOrEqual(few[cause].inside)
  }
})
