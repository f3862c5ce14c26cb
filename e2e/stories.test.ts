/*
 * Opens stories from the row on the board and by link, and compares what the page shows with the
 * calls to the phone's stories module and the events that reached the stand. Counts of such calls
 * are taken before a refresh and awaited to grow, so later checks see the state after it.
 */
import type {Page} from '@playwright/test'
import type {App} from './App'
import {Board} from './Board'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'

/** Below the status bar, the search and the room of the stories. */
const TOP_OF_FILTERS = 24 + 52 + 120

const row = (page: Page) => page.getByTestId('stories_list_container')
const reader = (page: Page) => page.getByTestId('story_reader')

const timesAsked = async (app: App, name: string) =>
  (await app.phone(phone => phone.calls('stories'))).filter(({operation}) => operation === name).length

test('orders wait for no stories, and stay in their place when the cards come', async ({
  app,
  page,
  stand,
}) => {
  const board = new Board(app, stand)
  stand.rules.add({name: 'StoriesData', hold: true})
  await app.open({as: 'marina'})
  await expect(board.cardAt(0)).toBeInViewport()
  const top = async () => (await page.getByTestId('quick_filter_row').boundingBox())?.y
  // 24 + 52 + 120 = 196: the filters stand there while the cards are held, so nothing moves when
  // they come. An element without a box gives undefined, and the poll tries again.
  await expect.poll(top).toBe(TOP_OF_FILTERS)

  stand.rules.clear()
  stand.rules.release()
  await expect(row(page).getByText('Марина, мы на связи')).toBeVisible()
  expect(await top()).toBe(TOP_OF_FILTERS)

  // The header counts as collapsed until the list has first moved.
  await board.scrollBy(20)
  await expect
    .poll(() => sentEvents(stand, /^Story/))
    .toMatchObject([{action: 'StoryBlockShow', story_cnt: 5}])
})

test("after a refresh a tap is reported once, and the story's link leads into the app", async ({
  app,
  page,
  stand,
}) => {
  const board = new Board(app, stand)
  await board.open()
  await expect(row(page).getByTestId('story_unseen_dot')).toHaveCount(5)
  const managers = await timesAsked(app, 'createManager')
  await board.pull()
  await expect.poll(() => timesAsked(app, 'createManager')).toBeGreaterThan(managers)

  await row(page).getByText('Зачем нужен баланс').tap()
  await reader(page).getByText('Подробнее').tap()
  await expect(reader(page)).toBeHidden()
  await app.expectRoute('balance')
  await expect(row(page).getByTestId('story_unseen_dot')).toHaveCount(4)
  // toMatchObject compares the length of an array too, so a second click event would fail here.
  await expect
    .poll(() => sentEvents(stand, /^StoryBlockClick$/))
    .toMatchObject([{board_item_index: 1, story_cnt: 5}])

  // Opened again, the board still shows four dots: the story read stays seen.
  await board.open()
  await expect(row(page).getByTestId('story_unseen_dot')).toHaveCount(4)
})

test('a link opens its story once, and again when it is followed again', async ({app, page, stand}) => {
  const link = 'kedesk-react-app://zelko.example/stories?storyId=3'
  await app.open({as: 'marina', with: {link}})
  await expect(reader(page)).toContainText('Отзывы, которым верят')
  await app.phone(phone => phone.back())

  const loads = await timesAsked(app, 'load')
  await new Board(app, stand).pull()
  await expect.poll(() => timesAsked(app, 'load')).toBeGreaterThan(loads)
  // The link has been used by then: a new load of the stories mustn't open the reader a second
  // time, and showStory stays at one call.
  await expect(reader(page)).toBeHidden()
  expect(await timesAsked(app, 'showStory')).toBe(1)

  await app.follow(link)
  await expect(reader(page)).toContainText('Отзывы, которым верят')
})
