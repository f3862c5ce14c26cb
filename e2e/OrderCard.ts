import {type OrderKind, orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {expect} from './test'
import {requests} from './writes'

/** The topmost order card, as the specialist handles it. */
export class OrderCard {
  constructor(
    private readonly app: App,
    private readonly stand: Stand,
  ) {}

  get screen() {
    return this.app.page.getByTestId('order_screen').last()
  }

  get title() {
    return this.screen.getByTestId('subject_name_view')
  }

  get skeleton() {
    return this.screen.getByTestId('order_card_skeleton')
  }

  requests = (name: string) => requests(this.stand, name)

  /** Starts the app with the card over the board. */
  async start(kind: OrderKind, launchArguments: Record<string, string> = {}) {
    const link = `kedesk-app://&sub1=order&sub2=${orderIdOf(kind)}`
    await this.app.open({as: 'marina', with: {...launchArguments, link}})
    await this.standStill()
  }

  /** Opens one more card. */
  async open(kind: OrderKind, params: object = {}) {
    const route = {orderId: orderIdOf(kind), ...params}
    await this.app.phone((phone, route) => phone.app.navigation.goTo('orderDetailsScreen', route), route)
    await this.app.expectRoute('orderDetailsScreen', {orderId: route.orderId})
    await this.standStill()
  }

  /** The screen may still be sliding in, and a trial waits until the title stands still. */
  private async standStill() {
    await expect(this.title).toBeVisible()
    await this.title.hover({trial: true})
  }
}
