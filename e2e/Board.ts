import type {Locator} from '@playwright/test'
import {SAMPLE_ACCOUNTS, type SampleAccount} from '~/stand/accounts'
import {createOrderHistory, isAnswered} from '~/stand/domains/board/createOrderHistory'
import {createOrders} from '~/stand/domains/board/createOrders'
import {createSuitability} from '~/stand/domains/board/createSuitability'
import {isFreeFor} from '~/stand/domains/board/findOrders'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {drag, letDraw, middleOf} from './gestures'
import {expect} from './test'
import {requests} from './writes'

export const BOARD_PAGE = 'KeSearchBoardItems'

/** The orders board, as the specialist handles it. */
export class Board {
  constructor(
    private readonly app: App,
    private readonly stand: Stand,
  ) {}

  /** The orders that a specialist has been offered and hasn't answered, the newest first. Refused ones keep their places. */
  offeredTo(who: SampleAccount) {
    const {id: accountId} = SAMPLE_ACCOUNTS[who]
    const history = this.stand.use(createOrderHistory).of(accountId)
    return this.stand
      .use(createOrders)
      .all()
      .filter(this.stand.use(createSuitability).of(accountId))
      .filter(order => isFreeFor(accountId, order))
      .filter(({id}) => !isAnswered(history, id) && !history.isTakenByAnother(id))
  }

  /** Those of Marina. */
  get orders() {
    const {publish} = this.stand.use(createOrders)
    return {publish, all: () => this.offeredTo('marina')}
  }

  get list() {
    return this.app.page.getByTestId('orders_board_view')
  }

  card = (order?: {id: string}) => this.app.page.getByTestId(`ORDER_SNIPPET_TEST_ID_${order?.id}`)

  /** The card of the order that stands at this place now, counted from 0. */
  cardAt = (index: number) => this.card(this.orders.all()[index])

  pageRequests = () => requests(this.stand, BOARD_PAGE)

  offset = () => this.list.evaluate(list => list.scrollTop)

  async open() {
    await this.app.open({as: 'marina'})
    // Nothing takes a busy machine longer than the start.
    await expect(this.cardAt(0)).toBeInViewport({timeout: 40_000})
    // The stories push the rows down when they come.
    await expect(this.app.page.getByTestId('stories_list_container')).toBeVisible()
    // The screen may still be sliding in, and a trial waits until the card stands still.
    await this.cardAt(0).hover({trial: true})
  }

  async scrollBy(distance: number) {
    await this.app.page.mouse.move(200, 500)
    await this.app.page.mouse.wheel(0, distance)
  }

  /** Scrolls on until the check passes. */
  scrollUntil = (check: () => unknown, step = 400) =>
    expect(async () => {
      await this.scrollBy(step)
      // On a slow machine the rows come later than the scroll, and the next step would pass them by.
      await letDraw(this.app.page)
      await check()
    }).toPass({intervals: [50]})

  scrollTo = (target: Locator) => this.scrollUntil(() => expect(target).toBeInViewport({timeout: 200}))

  pull = () => drag(this.app.page, {x: 200, y: 400}, {by: {y: 250}})

  swipeAway = async (card: Locator) =>
    drag(this.app.page, {...(await middleOf(card)), x: 380}, {by: {x: -280}})
}
