import type {Page} from '@playwright/test'
import type {SampleAccount} from '~/stand/accounts'
import {createForms} from '~/stand/domains/forms/createForms'
import {title} from '~/stand/domains/forms/elements'
import {registration} from '~/stand/domains/forms/registration'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {Board} from './Board'
import {Form} from './Form'
import {middleOf, tapTwice} from './gestures'
import {expect, test} from './test'

/**
 * What the suite has time for. `PRESSES=500 SEED=2 AS=andrey npx playwright test secondTap` goes on for a quarter of an
 * hour, and another seed takes other ways.
 */
const PRESSES = Number(process.env.PRESSES ?? 16)
const SEED = Number(process.env.SEED ?? 1)
const ACCOUNT = (process.env.AS ?? 'marina') as SampleAccount

const PAUSES = [80, 250, 450, 650]
const LOOK_MS = 900

/** Change nothing: the mobile API's methods of these names, and a form's step that was refused and is sent again. */
const HARMLESS = /^(get|is|validate|calc|convert|check|log|updateKEForm)/
const TABS = '[data-testid$=_tab]'
const WAYS_OUT = /_tab |^Назад|^Закрыть/

interface Thing {
  name: string
  x: number
  y: number
}

interface Press {
  name: string
  pointer: number
  isHeard: boolean
  /** It meets what the press before has met. */
  isSame: boolean
}

/** Runs in the page before the app does. */
function watchPresses() {
  const PRESSABLE = 'a, button, input, textarea, [tabindex="0"], [style*="touch-action"]'
  const pressableAt = (target: unknown) => (target instanceof Element ? target.closest(PRESSABLE) : null)
  const nameOf = (element: Element) =>
    [element.getAttribute('aria-label') ?? element.getAttribute('data-testid'), element.textContent]
      .join(' ')
      .slice(0, 60)

  const meet = (target: unknown) => {
    const element = pressableAt(target)
    const {x, y, width, height} = element?.getBoundingClientRect() ?? new DOMRect()
    return {element, text: element?.textContent, box: [x, y, width, height].map(Math.round).join()}
  }
  type Met = ReturnType<typeof meet>
  const areSame = (first: Met | undefined, second: Met) =>
    !!first && first.text === second.text && (first.element === second.element || first.box === second.box)

  const presses: Press[] = []
  let last: Met | undefined

  // The window hears every press, and the document only those that the app may hear.
  const noteStart = (event: PointerEvent) => {
    const met = meet(event.target)
    presses.push({
      name: met.element ? nameOf(met.element) : '',
      pointer: event.pointerId,
      isHeard: false,
      isSame: areSame(last, met),
    })
    last = met
  }
  const noteHeard = (event: MouseEvent) => {
    const press = presses.at(-1)
    if (!press || !(event instanceof PointerEvent) || event.pointerId !== press.pointer) return
    press.isHeard = true
    // A browser clicks on what lies there by now.
    const met = meet(event.target)
    if (!met.element || areSame(last, met)) return
    press.name = nameOf(met.element)
    press.isSame = false
  }
  window.addEventListener('pointerdown', noteStart, true)
  document.addEventListener('pointerup', noteHeard, true)
  document.addEventListener('click', noteHeard, true)

  /** Where a finger would meet the element itself. */
  function findPoint(element: Element) {
    const {left, top, width, height} = element.getBoundingClientRect()
    const [x, y] = [left + width / 2, top + Math.min(height / 2, 40)]
    return pressableAt(document.elementFromPoint(x, y)) === element ? {x, y} : undefined
  }
  function* findThings(): Generator<Thing> {
    for (const element of document.querySelectorAll(PRESSABLE)) {
      // The area of a gesture may hold a whole sheet.
      if (element.ariaDisabled === 'true' || element.clientHeight > 400) continue
      if (!findPoint(element)) element.scrollIntoView({block: 'center'})
      const point = findPoint(element)
      if (point) yield {name: nameOf(element), ...point}
    }
  }
  Object.assign(globalThis, {
    takePresses: () => presses.splice(0),
    findNames: () => [...findThings()].map(({name}) => name),
    findThing: (sought: string) => findThings().find(({name}) => name === sought),
  })
}

/** Goes through the app by what can be pressed on each screen, and taps it twice at one point. */
class Walk {
  private readonly pressed = new Set<string>()
  private readonly mutations = new Set<string>()
  private seed = SEED

  constructor(
    private readonly app: App,
    private readonly page: Page,
    private readonly stand: Stand,
  ) {
    page.on('popup', popup => popup.close())
    page.on('request', request => {
      const name = /mutation (\w+)/.exec(request.postData() ?? '')?.[1]
      if (name) this.mutations.add(name)
    })
  }

  private choose<Item>(items: Item[]) {
    this.seed = (this.seed * 48_271) % 2_147_483_647
    return items[this.seed % items.length]
  }

  async start() {
    this.stand.reset()
    await this.app.open({as: ACCOUNT})
    const tabs = this.page.locator(TABS)
    await tabs.first().waitFor()
    // A sheet of the start may lie over them.
    await this.choose(await tabs.all())?.dispatchEvent('click')
    await this.page.waitForTimeout(LOOK_MS)
  }

  /** First what is new on the screen, then whatever leads to other screens. */
  async pressNext(pause: number) {
    const route = (await this.app.route())?.name
    const names = (await this.page.evaluate('findNames()')) as string[]
    const keyOf = (name: string) => `${route}: ${name.replace(/\d+/g, '#')}`
    const news = names.filter(name => !WAYS_OUT.test(name) && !this.pressed.has(keyOf(name)))
    const name = this.choose(news.length > 0 ? news : names.flatMap(name => [name, undefined]))
    if (name === undefined) return this.leave()
    this.pressed.add(keyOf(name))
    await this.pressTwice(name, `${keyOf(name)}, ${pause} ms`, pause)
  }

  private async leave() {
    await this.app.phone(phone => phone.back())
    await this.page.waitForTimeout(LOOK_MS)
    const isLoggedOut = (await this.page.locator(TABS).count()) === 0
    if (isLoggedOut) await this.start()
  }

  private async pressTwice(name: string, what: string, pause: number) {
    const thing = (await this.page.evaluate(`findThing(${JSON.stringify(name)})`)) as Thing | undefined
    if (!thing) return
    if (process.env.VERBOSE) console.log(what)
    const sentBefore = this.stand.journal.entries.length
    await tapTwice(this.page, {x: thing.x, y: thing.y}, pause)
    await this.page.waitForTimeout(LOOK_MS)

    const [first, second] = ((await this.page.evaluate('takePresses()')) as Press[]).slice(-2)
    const areBackArrows = [first, second].every(press => press?.name.startsWith('Назад'))
    const isMeant = !second?.isHeard || second.isSame || areBackArrows
    expect.soft(isMeant ? '' : second.name, `${what}: pressed by the second tap`).toBe('')

    const writes = this.stand.journal.entries
      .slice(sentBefore)
      .filter(({kind, name}) => !HARMLESS.test(name) && (kind === 'mobile' || this.mutations.has(name)))
      .map(({name, data}) => `${name} ${JSON.stringify(data)}`)
    const repeated = writes.filter((write, index) => writes.indexOf(write) < index)
    expect.soft(repeated, `${what}: sent twice`).toEqual([])
  }
}

test('a second tap at the same place presses nothing but what the first has pressed', async ({
  app,
  page,
  stand,
}) => {
  test.setTimeout(60_000 + PRESSES * 4000)
  await page.addInitScript(watchPresses)
  const walk = new Walk(app, page, stand)
  for (let press = 0; press < PRESSES; press++) {
    // From another tab, before it loses itself in one corner of the app.
    if (press % 25 === 0) await walk.start()
    await walk.pressNext(PAUSES[press % PAUSES.length] ?? 0)
  }
})

test("a form's next step isn't sent by the tap that has brought it", async ({app, page, stand}) => {
  const form = new Form(app, stand)
  await form.start(['Первый', 'Второй', 'Третий'].map(name => ({id: name, elements: [title(name)]})))
  const button = page.getByTestId('keform_submit_button')
  await tapTwice(page, await middleOf(button), 450, () => expect(page.getByText('Второй')).toBeVisible())
  await page.waitForTimeout(LOOK_MS)
  expect(form.requests('updateKEForm')).toHaveLength(1)

  await button.tap()
  await expect(page.getByText('Третий')).toBeVisible()
})

test('a registration is sent once, though its last step stands there until the board comes', async ({
  app,
  page,
  stand,
}) => {
  const form = new Form(app, stand)
  const steps = () => [{id: 'only', elements: [title('Последний')]}]
  stand.use(createForms).add('registration', {...stand.use(registration), steps})
  await app.open({as: 'registering'})
  const isAnswered = () => form.requests('updateKEForm').some(({status}) => status)
  const button = await middleOf(page.getByTestId('keform_submit_button'))
  await tapTwice(page, button, 250, async () => {
    await expect.poll(isAnswered, {intervals: [10]}).toBeTruthy()
    // The app has the answer by then, and not yet the board.
    await page.waitForTimeout(130)
  })
  await app.expectRoute('OrdersBoard')
  expect(form.requests('updateKEForm')).toHaveLength(1)
})

test('an order that comes back under the finger stays closed', async ({app, page, stand}) => {
  const board = new Board(app, stand)
  await board.open()
  await board.swipeAway(board.cardAt(0))
  const undo = page.getByTestId('snippet_refuse_snackbar').getByText('Отменить')
  // The button is still there when the second touch begins, and gone when it ends.
  await tapTwice(page, await middleOf(undo), 80)
  await expect(undo).not.toBeAttached()
  await page.waitForTimeout(LOOK_MS)
  await app.expectRoute('OrdersBoard')
})
