import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {createBids} from '~/stand/domains/bids/createBids'
import type {OrderKind} from '~/stand/domains/orderCard/orderKinds'
import {createLedger} from '~/stand/ledger/createLedger'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {OrderCard} from './OrderCard'

export const MARINA = SAMPLE_ACCOUNTS.marina.id

/** The bid form, as the specialist handles it, and what the marketplace holds afterwards. */
export class BidForm {
  readonly card: OrderCard

  constructor(
    private readonly app: App,
    private readonly stand: Stand,
  ) {
    this.card = new OrderCard(app, stand)
  }

  get screen() {
    return this.app.page.getByTestId('bid_form').last()
  }

  get comment() {
    return this.screen.getByTestId('comments_for_client_edit_text')
  }

  get price() {
    return this.screen.getByTestId('price_edit_text')
  }

  /** That of the pay panel, or the plain one. */
  get button() {
    return this.screen.getByTestId(/^(submit_payment_button|accept_button)$/)
  }

  sent = (name: string) => this.card.requests(name).map(({data}) => data)
  bids = () => this.stand.use(createBids).of(MARINA)
  /** Each movement of money as "kind sum", bonuses included. */
  money = () =>
    this.stand
      .use(createLedger)
      .newEntries(MARINA)
      .filter(({kind}) => kind !== 'correction')
      .map(({kind, money, bonus}) => `${kind} ${money + bonus}`)

  /** Starts the app with the form over its card. */
  async start(kind: OrderKind, launchArguments?: Record<string, string>) {
    await this.card.start(kind, launchArguments)
    await this.openFromCard()
  }

  async openFromCard() {
    await this.card.screen.getByText('Написать клиенту').tap()
    await this.comment.hover({trial: true})
  }

  async payWith(method: string) {
    const {page} = this.app
    await page.getByTestId('payment_method_selector').last().tap()
    await page.getByText(method).last().tap()
    await page.getByText('Сохранить', {exact: true}).tap()
  }
}
