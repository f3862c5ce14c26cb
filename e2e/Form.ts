import {expect, type Locator} from '@playwright/test'
import type {KEFormFlatDataNodeInput} from '~/entities/ke-forms/protocol/formRecords'
import {createForms, type Step} from '~/stand/domains/forms/createForms'
import {plainOf} from '~/stand/domains/forms/fillStep'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {Board} from './Board'
import {requests} from './writes'

interface Opening {
  refId?: string
  fromPage?: string
  asPage?: boolean
}

/** A form that the server describes, as the specialist handles it. */
export class Form {
  readonly sheet: Locator

  constructor(
    private readonly app: App,
    private readonly stand: Stand,
  ) {
    this.sheet = app.page.getByTestId('keform_sheet')
  }

  input = (placeholder: string) => this.app.page.getByLabel(placeholder, {exact: true})
  /** An input that opens a sheet, by the text that it shows. */
  opener = (text: string) => this.app.page.getByTestId('KeFormInput').filter({hasText: text})
  button = (name: string) => this.app.page.getByRole('button', {name, exact: true})
  requests = (name: string) => requests(this.stand, name)

  /** The values of each submit by node id. */
  sent = () =>
    this.requests('updateKEForm').map(({data}) => {
      const nodes: KEFormFlatDataNodeInput[] = Object(data).nodes
      const values = Object.fromEntries(nodes.map(node => [node.nodeId, plainOf(node)]))
      expect(Object.keys(values)).toHaveLength(nodes.length)
      return values
    })

  /** What the openers of forms were told at their closing. */
  closings = () => this.app.page.evaluate<unknown[]>('globalThis.closings ?? []')

  /** A form of the test's own, opened over the board. */
  async start(steps: Step[], opening?: Opening) {
    this.stand.use(createForms).add('TEST', {steps: () => steps})
    await new Board(this.app, this.stand).open()
    await this.open('TEST', opening)
  }

  open(type: string, {refId, fromPage, asPage}: Opening = {}) {
    return this.app.phone(
      async ({app}, {asPage, ...named}) => {
        const page = Object(globalThis)
        const form = {
          ...named,
          onCloseCallback(result: unknown) {
            page.closings = [...(page.closings ?? []), result]
          },
        }
        if (asPage) app.navigation.goTo('keForms', form)
        else (await app.getStore()).dispatch({type: 'SET_KE_FORM', payload: form})
      },
      {type, refId, fromPage, asPage},
    )
  }

  /** A button drops a press that follows another at once, so it is pressed until `isDone`. */
  async press(button: Locator, isDone: () => unknown) {
    await expect(async () => {
      if (!(await isDone())) await button.tap({timeout: 2000})
      await expect.poll(isDone, {timeout: 1000}).toBeTruthy()
    }).toPass()
  }

  async submit() {
    const before = this.requests('updateKEForm').length
    const button = this.app.page.getByTestId('keform_submit_button')
    const isSent = () => this.requests('updateKEForm').length > before
    await expect(button).toBeEnabled()
    // A press turns the button off, also while the step still waits for an upload or an address. A button that is on
    // may already be back after its answer, so the second look at what was sent decides.
    await this.press(button, async () => isSent() || (await button.isDisabled()) || isSent())
    await expect.poll(isSent).toBe(true)
  }

  /** Opens the calendar of a date input, and confirms a day of its next month. */
  async chooseDay(opener: Locator, day: number) {
    const sheet = this.app.page.getByRole('dialog')
    await opener.tap()
    await sheet.getByTestId('uiCalendarMonthRight').tap()
    await sheet.getByText(String(day), {exact: true}).tap()
    await this.button('Готово').tap()
    await expect(sheet).not.toBeAttached()
  }

  /** Adds a photo from the gallery to the File element. */
  async attach(path: string) {
    await this.app.page.getByText('Фото', {exact: true}).tap()
    await this.holdPhotos(path)
    await this.app.page.getByText('Загрузить из галереи').tap()
  }

  /** What the next picker gives. */
  holdPhotos(...paths: string[]) {
    return this.app.phone(
      (phone, uris) => phone.pick(uris.map(uri => ({uri}))),
      paths.map(path => this.stand.url + path),
    )
  }
}
