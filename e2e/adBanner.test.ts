/*
 * Follows the ad among the board's orders by its height and its events: 100px when it is loaded,
 * nothing when it failed or was closed. Both tests scroll to a card to bring it up, and
 * `phone.tell` decides beforehand whether loading fails.
 */
import type {App} from './App'
import {Board} from './Board'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'

const banner = (app: App) => app.page.getByTestId('board_ad_banner')
const expectHeight = (app: App, height: number) => expect(banner(app)).toHaveCSS('height', `${height}px`)

/**
 * Going to another tab and back is what makes the next visit of the board, without a restart of
 * the app.
 */
async function visitChats(app: App) {
  await app.page.getByText('Чаты', {exact: true}).tap()
  await app.page.getByText('Заказы', {exact: true}).tap()
}

test('the ad opens between the orders, aimed at the specialist, and folds when it is closed', async ({
  app,
  stand,
}) => {
  const board = new Board(app, stand)
  await board.open()
  await board.scrollTo(board.cardAt(7))
  await expectHeight(app, 100)
  expect(await app.phone(phone => phone.calls('ads').at(-1)?.args)).toMatchObject([
    'board-banner',
    {parameters: {puid1: '101:103:104:107', puid2: 'android'}},
  ])

  await banner(app).getByText('Реклама').tap()
  await app.page.getByLabel('Закрыть рекламу').tap()
  await expectHeight(app, 0)
  await expect
    .poll(() => sentEvents(stand, /^BoardAdBanner/).map(({action}) => action))
    .toEqual(['BoardAdBannerCreate', 'BoardAdBannerShow', 'BoardAdBannerView', 'BoardAdBannerClick'])
})

test('an ad that fails takes no room, and the next visit of the board tries again', async ({app, stand}) => {
  const board = new Board(app, stand)
  await board.open()
  // Has to be set before the scroll, which brings up the ad and its failure.
  await app.phone(phone => phone.tell('ads', 'load', new Error('No ad for you')))
  await board.scrollTo(board.cardAt(7))
  await expect
    .poll(() => sentEvents(stand, /^BoardAdBannerError$/))
    .toMatchObject([{error_message: 'No ad for you'}])
  await expectHeight(app, 0)

  await app.phone(phone => phone.tell('ads', 'load', undefined))
  await visitChats(app)
  await expectHeight(app, 100)
  // The failed and the successful attempt together report one creation.
  expect(sentEvents(stand, /^BoardAdBannerCreate$/)).toHaveLength(1)
})
