/*
 * Drives the input controls of the kit in a real browser, mostly on gallery pages, and checks what
 * a user would notice: chosen values, focus, sizes, places and the order of presses. Presses are
 * compared as whole lists, so an extra or a doubled one fails just as a lost one does. Measures
 * are read from the rendered boxes and styles, with polling where an animation may still run.
 */
import type {Locator} from '@playwright/test'
import {expect, test} from './test'

/**
 * An element that isn't rendered counts as a box of zeros, so a poll can go on comparing instead
 * of throwing.
 */
const boxOf = async (element: Locator) => (await element.boundingBox()) ?? {x: 0, y: 0, width: 0, height: 0}

for (const press of ['tap', 'click'] as const) {
  test(`a ${press} on a suggestion chooses it, and one on the cross lists all again`, async ({app}) => {
    await app.open({with: {gallery: 'suggest'}})
    const suggest = app.page.getByTestId('AutoSuggest').first()
    const field = suggest.getByRole('textbox')
    const rows = suggest.getByTestId('DefaultAutoSuggestItemText')

    await field.fill('мос')
    await expect(rows).toHaveText(['Москва', 'Мосальск', 'Подмосковье'])
    await rows.last()[press]()
    await expect(field).toHaveValue('Подмосковье')
    // The choice fills the field but doesn't filter anew: the three rows found for the typed
    // letters stay.
    await expect(rows).toHaveCount(3)

    await suggest.getByTestId('inputTrailing')[press]()
    await expect(field).toHaveValue('')
    await expect(field).toBeFocused()
    await expect(rows).toHaveCount(8)
  })
}

test('a tap on a trailing button, however slow, is no tap on the frame', async ({app}) => {
  await app.open()
  const props = {fake: true, value: 'Москва', trailing: '×'}
  // The last argument names the handlers whose calls are recorded; they are read back below in the
  // order in which they came.
  await app.phone((phone, props) => phone.kit('Input', props, ['onPress', 'onTrailingPress']), props)
  await app.page.getByTestId('inputTrailing').tap()
  // Holds the mouse button down for 700 ms, long enough for a press that is judged by its duration
  // to go astray.
  await app.page.getByTestId('inputTrailing').click({delay: 700})
  // Near the corner of the text, away from the trailing button, so this one belongs to the frame.
  await app.page.getByText('Москва').tap({position: {x: 5, y: 5}})

  const calls = () => app.phone(phone => phone.calls('kit').map(call => call.operation))
  await expect.poll(calls).toEqual(['onTrailingPress', 'onTrailingPress', 'onPress'])
})

test('under the gesture type each tap reaches one control, the innermost', async ({app, page}) => {
  await app.open({with: {gallery: 'gestureControls'}})
  const name = page.getByTestId('name')
  const presses: string[] = []
  // Compares the whole history after each tap, so a press that also reached an outer control would
  // show up as an additional entry.
  async function tap(target: Locator, press: string) {
    await target.tap()
    presses.push(press)
    await expect(page.getByTestId('presses')).toHaveText(presses.join(', '))
  }

  await name.fill('Марина')
  await tap(page.getByTestId('inputTrailing'), 'очистка')
  await expect(name).toHaveValue('')
  await tap(page.getByTestId('from'), 'от')
  await tap(page.getByText('18:00'), 'до')
  await expect(page.getByTestId('from')).not.toBeFocused()
  // Goes past the helper because no press is expected: the next check wants "чип" straight after
  // "до". Forced, since Playwright would otherwise wait for the target to become ready for a tap.
  await page.getByText('Вчера').tap({force: true})
  await tap(page.getByText('Сегодня'), 'чип')
  await tap(page.getByTestId('uiAttachFilesClose'), 'крестик')
  await tap(page.getByText('Договор.pdf'), 'файл')
})

test('a label keeps its place when the field takes the focus', async ({app}) => {
  await app.open({with: {gallery: 'inputs'}})
  const label = app.page.getByText('Имя', {exact: true})
  const before = await boxOf(label)
  await app.page.getByTestId('name').tap()
  // The text has made room for the label above it.
  await expect(app.page.getByTestId('name').locator('../..')).toHaveCSS(
    'transform',
    'matrix(1, 0, 0, 1, 0, 8)',
  )
  // Does nothing if the field is fully in view; otherwise it brings it back, so that scrolling
  // doesn't pass for a moved label.
  await app.page.getByTestId('name').evaluate(field => field.scrollIntoView({block: 'nearest'}))
  expect(await boxOf(label)).toEqual(before)
})

test('a multi-line field grows to its limit, and shrinks again', async ({app}) => {
  await app.open({with: {gallery: 'inputs'}})
  const field = app.page.getByTestId('comment')
  // A line takes 24px and the rest 36px: one line gives 60, two give 84. Five would need 156, but
  // the field stops at 108, the height of three.
  for (const [text, height] of [
    ['раз\nдва', 84],
    ['раз\nдва\nтри\nчетыре\nпять', 108],
    ['раз', 60],
  ] as const) {
    await field.fill(text)
    await expect(field).toHaveCSS('height', `${height}px`)
  }
})

test('grouped inputs are tighter only at the corners that face each other', async ({app}) => {
  await app.open({with: {gallery: 'inputKinds'}})
  const frames = app.page.getByTestId('inputGroup').locator('[tabindex="-1"]')
  // CSS lists the corners clockwise from the top left, so the first frame keeps its 16px at the
  // top and the last one at the bottom.
  await expect(frames.nth(0)).toHaveCSS('border-radius', '16px 16px 8px 8px')
  await expect(frames.nth(1)).toHaveCSS('border-radius', '8px')
  await expect(frames.nth(2)).toHaveCSS('border-radius', '8px 8px 16px 16px')
})

test('the card of a segmented control slides under the tapped segment', async ({app}) => {
  await app.open({with: {gallery: 'chips'}})
  const segment = app.page.getByText('Год').first().locator('..')
  // XPath counts from 1, so this is the first child of the segment's parent.
  const card = segment.locator('../*[1]')
  await segment.tap()
  const {x, width} = await boxOf(segment)
  await expect
    .poll(() => boxOf(card))
    .toMatchObject({x: expect.closeTo(x, 0), width: expect.closeTo(width, 0)})
})
