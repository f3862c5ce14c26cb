import type {Locator} from '@playwright/test'
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {createOrders} from '~/stand/domains/board/createOrders'
import type {Draft, Message} from '~/stand/domains/chats/chat'
import {createChats} from '~/stand/domains/chats/createChats'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {drag} from './gestures'
import {expect} from './test'
import {requests} from './writes'

/** So high that 50 of them more than fill what the list keeps mounted. */
export const HIGH_TEXT =
  'Здравствуйте!\nНужно положить плитку.\nМатериалы куплены.\nКогда сможете?\nСообщение'
const REAL_HISTORY = 50

/** Marina's chat with the client of an order that has had none, as she handles it. */
export class Chat {
  readonly server
  readonly record

  constructor(
    private readonly app: App,
    private readonly stand: Stand,
  ) {
    this.server = stand.use(createChats)
    const {marina} = SAMPLE_ACCOUNTS
    const order = stand
      .use(createOrders)
      .all()
      .find(({id}) => !this.server.orderChat(marina, id))
    this.record = this.server.openOrderChat(marina, String(order?.id))
  }

  get list() {
    return this.app.page.getByTestId('chat_list_scroll_view')
  }

  get input() {
    return this.app.page.getByTestId('message_input')
  }

  get rows() {
    return this.list.getByTestId(/^chat_message_/)
  }

  row = (message?: Message) => this.list.getByTestId(`chat_message_${message?.id}`)

  rowWith = (text: string) => this.rows.filter({hasText: text})

  clientWrites = (content: Draft | string) => this.server.clientWrites(this.record, content)

  /** So many messages of the client, numbered on from those that are there. */
  fill(count: number, {isRead, text = 'Сообщение'}: Draft = {}) {
    return Array.from({length: count}, () =>
      this.clientWrites({text: `${text} ${this.record.messages.length + 1}`, isRead}),
    )
  }

  requests = (name: string) => requests(this.stand, name)

  async open() {
    await this.app.open({as: 'marina'})
    await expect(this.app.page.getByTestId('new_orders_tab')).toBeVisible({timeout: 30_000})
    await this.goTo()
  }

  /** From wherever the running app is. */
  goTo = () =>
    this.app.phone(
      (phone, orderId) => phone.app.navigation.goTo('chat', {orderId}),
      this.record.messenger.relValue,
    )

  /** The first page brings so many messages. All but the newest, which it returns, are copies: the stand would take seconds for them. */
  async openWithHistory(size: number) {
    const history = this.fill(REAL_HISTORY, {text: HIGH_TEXT, isRead: true})
    this.stand.journal.clear()
    await this.app.page.route(/warp/, async route => {
      const body = route.request().postData() ?? ''
      if (!body.includes('ChatWidgetMessengerChatMessages')) return route.fallback()
      const response = await route.fetch({
        postData: body.replace('"first":30', `"first":${REAL_HISTORY * 2}`),
      })
      const json = await response.json()
      const {messages} = json.data.messengerChatMessages
      messages.unshift(
        ...Array.from({length: size - REAL_HISTORY}, (_, index) => ({
          ...messages[0],
          _id: String(index + 1),
        })),
      )
      return route.fulfill({response, json})
    })
    await this.open()
    await expect(this.row(history.at(-1))).toBeInViewport({timeout: 40_000})
    await this.expectLive()
    return history
  }

  /** Until the chat has subscribed, what the client writes would not come live. */
  expectLive = () =>
    expect
      .poll(() => this.requests('ChatWidgetMessengerMessagesReactions'), {timeout: 30_000})
      .not.toHaveLength(0)

  async send(text: string) {
    await this.input.fill(text)
    await this.app.page.getByTestId('submit_button').tap()
  }

  /** Scrolls on until the check passes; upwards for a negative step. */
  scrollUntil = (check: () => unknown, step: number) =>
    expect(async () => {
      await this.app.page.mouse.move(200, 400)
      await this.app.page.mouse.wheel(0, step)
      await check()
    }).toPass({intervals: [100]})

  async hold(row: Locator) {
    const copy = this.app.page.getByTestId('portaled_message_with_menu')
    await drag(this.app.page, row.getByTestId('message_text_container'), {
      by: {x: 1},
      whileHeld: () => expect(copy).toBeVisible(),
    })
  }

  async choose(row: Locator, action: string) {
    await this.hold(row)
    await this.app.page.getByRole('menuitem', {name: action}).tap()
  }
}
