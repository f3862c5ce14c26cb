/*
 * Counts what the app asks of a server in trouble, and holds the counts under a limit. The first
 * two tests play ten minutes on the page's clock against a server that is down or turns requests
 * away; serverOf stands between page and stand to do the refusing. The last test switches tabs
 * while loads are slow and measures how long a message then waits.
 */
import type {Page, WebSocketRoute} from '@playwright/test'
import type {App} from './App'
import {Board} from './Board'
import {Chat} from './Chat'
import {expect, test} from './test'
import {noteCount} from './watchRenders'

/** `npm run bench requests` prints their figures. */
const REQUESTS = {tag: '@requests'}

/**
 * These paths load even while the server is down; the $ lets through the bare root page, not every
 * path.
 */
const APP_FILES = /^\/($|_expo|assets|uikit|photos|socket\.io)/

/** The phone's clock runs ahead, and stops after each second for the answers, which come by the real one. */
async function passTenMinutes(page: Page, ping: () => void) {
  // 600 steps of one second make the ten minutes, with a ping at 0, 20, 40 and so on, 30 in all.
  // The real pauses add at least 6 seconds.
  for (let second = 0; second < 600; second++) {
    await page.clock.runFor(1000)
    if (second % 20 === 0) ping()
    await page.waitForTimeout(10)
  }
}

/** As the socket's protocol writes it. */
const PING = '2'

/** Counts what it has refused. */
async function serverOf({page}: App) {
  let current: WebSocketRoute | undefined
  const server = {
    isDown: false,
    refused: 0,
    /** The real server's would come too late for the phone's clock, and the socket be taken for lost. */
    ping: () => current?.send(PING),
  }
  const refuses = () => {
    if (server.isDown) server.refused += 1
    return server.isDown
  }
  await page.route(
    ({pathname}) => !APP_FILES.test(pathname),
    route => (refuses() ? route.fulfill({status: 503, body: 'Busy'}) : route.fallback()),
  )
  await page.routeWebSocket(/socket\.io/, socket => {
    // A refused connection counts as a request too, and never becomes the socket that ping writes
    // to.
    if (refuses()) return void socket.close({code: 1011})
    socket.connectToServer()
    current = socket
  })
  return server
}

for (const how of ['is down', 'refuses subscriptions and logs'])
  test(
    `a server that ${how} is asked little by a phone in a pocket`,
    REQUESTS,
    async ({app, page, stand}) => {
      test.slow()
      const server = await serverOf(app)
      // Installed before the app opens, so that its timers run on this clock from the start.
      await page.clock.install()
      await new Board(app, stand).open()
      await expect.poll(stand.listenedFields).toContain('messengersMessages')

      const fields = [
        'messengers',
        'messengersStatuses',
        'rkeSubscribeMessengersMessages',
        'messengersOrders',
      ]
      for (const name of fields) stand.rules.add({name, kind: 'socket', errors: [{message: 'Busy'}]})
      stand.rules.add({name: '/clientLogger/', status: 503})
      server.isDown = how === 'is down'
      // Cleared after the opening, so that only what follows the lost sockets is counted.
      stand.journal.clear()
      stand.dropSockets()
      await passTenMinutes(page, server.ping)

      // What serverOf refuses never reaches the stand's journal, so the two counts add up without
      // overlap.
      const asked = server.refused + stand.journal.entries.length
      expect(noteCount(`Requests in ten minutes to a server that ${how}`, asked)).toBeLessThan(60)
    },
  )

test(
  'a message waits behind few loads, however often the tabs were switched',
  REQUESTS,
  async ({app, page, stand}) => {
    const chat = new Chat(app, stand)
    chat.fill(5, {isRead: true})
    await chat.open()
    await chat.expectLive()
    await app.phone(phone => phone.back())
    const tabs = ['profile_tab', 'balance_tab'].map(name => page.getByTestId(name))
    for (const tab of tabs) await tab.tap()
    await page.waitForLoadState('networkidle')

    const loads = ['getMe', 'getProfile', 'getInterfaceData', 'getProfileScreen', 'getSpecialtiesOverview']
    const slow = [...loads, 'PrepPortfolioData', 'getPaymentMethods']
    for (const name of slow) stand.rules.add({name, delay: 4000})
    stand.journal.clear()
    // 4 rounds over 2 tabs are 8 switches in about 5 seconds, while each slow load takes 4.
    for (let round = 0; round < 4; round++) {
      for (const tab of tabs) {
        await tab.tap()
        await page.waitForTimeout(600)
      }
    }
    await chat.goTo()
    await chat.input.fill('Выезжаю')
    // The figure includes the tap itself and is as coarse as the poll's 50 ms interval.
    const pressedAt = Date.now()
    await page.getByTestId('submit_button').tap()
    await expect
      .poll(() => chat.requests('ChatWidgetSendMessage'), {timeout: 30_000, intervals: [50]})
      .toHaveLength(1)
    noteCount('Milliseconds that a message waits behind slow loads', Date.now() - pressedAt)

    const sent = slow.flatMap(name => chat.requests(name))
    expect(noteCount('Slow loads after 8 switches of tabs', sent.length)).toBeLessThan(40)
  },
)
