/*
 * Runs forms that the stand serves and compares what a person saw and entered with what was sent.
 * A test describes its steps with the element helpers and hands them to form.start, or opens a
 * form type by name; then it fills the fields, submits, and reads form.sent(), which has one entry
 * for each submit that reached the stand, failed ones included. Rules of the stand hold or fail
 * single answers, so that a late answer meets a page that has moved on. form.closings() tells
 * which forms have ended, in what order and with what status.
 */
import {createAccounts, SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {createForms} from '~/stand/domains/forms/createForms'
import {
  addressMap,
  button,
  check,
  checkboxGroup,
  copyGroup,
  dateInput,
  element,
  field,
  input,
  linkRun,
  node,
  selector,
  shownWhenOn,
  text,
  textarea,
  title,
  toggle,
} from '~/stand/domains/forms/elements'
import {addressAt} from '~/stand/domains/geo/addresses'
import {orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import {Board} from './Board'
import {Form} from './Form'
import {drag} from './gestures'
import {OrderCard} from './OrderCard'
import {test as base, expect} from './test'
import {COUNTS, noteCount, watchRenders} from './watchRenders'
import {pressAgain} from './writes'

const test = base.extend<{form: Form}>({form: ({app, stand}, use) => use(new Form(app, stand))})

/**
 * A step with nothing to fill in. Put after the step under test, it keeps the form open after the
 * submit, and its title shows that the submit was accepted.
 */
const LAST = {id: 'last', elements: [title('Последний шаг')]}
/**
 * Leaves the year and the month open, because the calendar starts from the current date. It needs
 * a day of two digits: for 15 it accepts '2031-04-15', while a 5 would not match the '05' of a
 * date.
 */
const dateWithDay = (day: number) => expect.stringMatching(new RegExp(`^\\d{4}-\\d\\d-${day}$`))

test('what is sent is what is seen, and nothing of the step before', async ({form, page}) => {
  const days = checkboxGroup('days', [check('weekdays', 'Будни'), check('weekends', 'Выходные')])
  await form.start([
    {
      id: 'first',
      elements: [
        input('hours', 'Часы', {type: 'FLOAT'}),
        input('price', 'Цена', {type: 'INT'}),
        input('broken', 'Любой текст', {pattern: '(['}),
        selector(
          'source',
          'Источник',
          {ads: 'Реклама', other: 'Другое'},
          {elements: [input('whence', 'Откуда')]},
        ),
        shownWhenOn(toggle('car', 'Есть машина'), [input('model', 'Марка')]),
        element('CollapsedGroup', {label: 'Рабочие дни', elements: [days]}),
        field('TimePicker', 'time', {placeholder: 'Время', minTime: 9, maxTime: 13, intervalLength: 2}),
      ],
    },
    {
      id: 'second',
      elements: [input('hours', 'Часы заново'), element('Input', {id: 'bare', placeholder: 'Без значения'})],
    },
  ])
  const sheet = page.getByRole('dialog')

  // The letter is refused while the comma is kept as the decimal sign, and the value is sent as
  // the number 1.5.
  await form.input('Часы').pressSequentially('1,x5')
  await expect(form.input('Часы')).toHaveValue('1,5')
  // A whole number ends at the comma: 1500 is sent, not 150050.
  await form.input('Цена').pressSequentially('1500,50')
  // The pattern of this field, '([', is no valid regular expression. It must neither break the
  // form nor keep the text from being sent.
  await form.input('Любой текст').fill('да')
  // Becomes '09:30': the 9 is taken as the hour and gets its zero, the 6 can't begin the minutes
  // and is dropped, and 30 is left.
  await page.getByTestId('time_picker_input').pressSequentially('9630')
  await expect(form.input('Марка')).toHaveCount(0)
  await page.getByText('Есть машина').tap()
  await form.input('Марка').fill('Нива')

  await page.getByTestId('selector').tap()
  await sheet.getByText('Другое').tap()
  await expect(sheet).toHaveCount(0)
  // Fills in a field that goes with the choice "Другое". The choice is changed right after, so
  // this text must be missing from what is sent.
  await form.input('Откуда').fill('Из газеты')
  await page.getByTestId('selector').tap()
  await sheet.getByText('Реклама').tap()

  await page.getByText('Рабочие дни').tap()
  await sheet.getByText('Выходные').tap()
  await form.button('Готово').tap()
  await expect(sheet).toHaveCount(0)
  await expect(page.getByTestId('subtitle')).toHaveText('Выходные')

  await form.submit()
  // The second step has a field with the same id as the first. It must not inherit the '1,5' typed
  // there.
  await expect(form.input('Часы заново')).toHaveValue('')
  await form.submit()
  // One entry for each step. The first has no `whence`, whose field was hidden again, and the
  // second has no `bare`, an input that came without a value.
  expect(form.sent()).toEqual([
    {
      hours: 1.5,
      price: 1500,
      broken: 'да',
      source: 'ads',
      car: true,
      model: 'Нива',
      weekdays: false,
      weekends: true,
      time: '09:30',
    },
    {hours: ''},
  ])
  await expect.poll(form.closings).toMatchObject([{formType: 'TEST', refId: '0', status: 'SUBMITTED'}])
})

test('a sheet hands its value over at "Готово" only, and asks for what it requires', async ({form, page}) => {
  await form.start([{id: 'first', elements: dateInput('visit', 'День визита')}, LAST])
  const sheet = page.getByRole('dialog')

  await form.opener('День визита').tap()
  // No day is chosen yet, so the sheet must stay open; the next lines go on in the same calendar.
  await form.button('Готово').tap()
  await sheet.getByTestId('uiCalendarMonthRight').tap()
  await sheet.getByText('20', {exact: true}).tap()
  // Leaving with "Назад" gives up the 20th that was just chosen.
  await form.button('Назад').tap()
  await expect(sheet).toHaveCount(0)

  await form.opener('День визита').tap()
  // The calendar has to be drawn before the selected days are counted, or a count of zero would
  // say nothing.
  await expect(sheet.getByTestId('uiCalendar')).toBeVisible()
  await expect(sheet.getByTestId('uiCalendarDaySelected')).toHaveCount(0)
  await form.button('Назад').tap()

  await form.chooseDay(form.opener('День визита'), 15)
  await form.submit()
  // A date input sends its day under two names, and both must hold the 15th.
  expect(form.sent()).toEqual([{visit: dateWithDay(15), 'visit-day': dateWithDay(15)}])
})

test('the words under a picture answer as the picture does', async ({app, form, page, stand}) => {
  await new Board(app, stand).open()
  await form.open('client_review')
  // Taps the caption, not the picture. The question that follows shows that the choice was taken.
  await page.getByText('Хорошо', {exact: true}).tap()
  await expect(page.getByText('Что понравилось?')).toBeVisible()
})

test('a day of many years ago is found by its year', async ({form, page}) => {
  const elements = dateInput('since', 'Начало работы', {minDate: '1980-01-01'})
  await form.start([{id: 'first', elements}, LAST])
  await form.opener('Начало работы').tap()
  // Only the year and the day are chosen. The month stays as the calendar has it, so the check
  // below accepts any.
  await page.getByRole('dialog').getByText('2010', {exact: true}).tap()
  await page.getByRole('dialog').getByText('15', {exact: true}).tap()
  await form.button('Готово').tap()
  await form.submit()
  expect(form.sent()).toMatchObject([{since: expect.stringMatching(/^2010-\d\d-15$/)}])
})

test('each copy has its own sheet and values, and a new one never takes the number of another', async ({
  form,
  page,
}) => {
  const fields = [input('place', 'Куда'), ...dateInput('day', 'День')]
  await form.start(
    [{id: 'first', elements: [copyGroup('trips', 'Ещё', ['Раз', 'Два', 'Три'], fields)]}, LAST],
    {asPage: true},
  )
  const copies = page.getByTestId('copy_group_title')
  // Takes the number of copies to arrive at, not the number to add, so pressing again can't add
  // one too many.
  const addCopy = (count: number) =>
    form.press(form.button('Ещё'), async () => (await copies.count()) === count)

  for (const [index, place] of ['Тула', 'Тверь', 'Псков'].entries()) {
    await addCopy(index + 1)
    await form.input('Куда').last().fill(place)
  }
  // Each copy uses up one of the three titles, and with the last of them the button goes.
  await expect(form.button('Ещё')).toHaveCount(0)
  await form.chooseDay(form.opener('День').nth(1), 15)
  // Removes the copy numbered 1. The other two must keep their numbers 2 and 3 and not move up.
  await form.button('Удалить').first().tap()
  await form.submit()

  await expect(page.getByText('Последний шаг')).toBeVisible()
  await form.button('Назад').tap()
  // There are two copies again, so this adds a third. It gets the number 4: neither the free 1 nor
  // a number in use.
  await addCopy(3)
  await form.submit()

  const day = dateWithDay(15)
  // The number after the dot is that of the copy. 'Тула' went with copy 1, the day was chosen in
  // copy 2 only, and copy 3 has its place but no day.
  const kept = {
    'place.2': 'Тверь',
    'day.2': day,
    'day-day.2': day,
    'place.3': 'Псков',
    'day.3': '',
    'day-day.3': '',
  }
  expect(form.sent()).toEqual([kept, {...kept, 'place.4': '', 'day.4': '', 'day-day.4': ''}])
})

test('a step waits for its photos, and leaves none out that the specialist has not seen fail', async ({
  app,
  form,
  page,
  stand,
}) => {
  await form.start([{id: 'first', elements: [field('File', 'works', {maxFiles: 3})]}, LAST])

  // The first photo fails in plain sight, before the submit. The specialist has been told, so this
  // failure alone wouldn't hold the step back.
  stand.rules.add({name: 'saveKEFormFile', times: 1, status: 500})
  await form.attach('/avatars/man-1.png')
  await expect(page.getByText('Повторить загрузку')).toBeVisible()

  stand.rules.add({name: 'saveKEFormFile', times: 1, hold: true})
  await form.attach('/avatars/man-2.png')
  // Waits for the request before the next rule is added, so that each rule meets the upload meant
  // for it.
  await expect.poll(() => form.requests('saveKEFormFile')).toHaveLength(2)
  // The third photo is held like the second but is going to fail, and it does so only after the
  // submit has been pressed.
  stand.rules.add({name: 'saveKEFormFile', times: 1, hold: true, status: 500})
  await form.attach('/avatars/man-1.png')
  await expect.poll(() => form.requests('saveKEFormFile')).toHaveLength(3)
  await page.getByTestId('keform_submit_button').tap()
  await expect(page.getByTestId('keform_submit_button')).toBeDisabled()
  stand.rules.release()
  await app.expectToast('Фото не загрузилось. Повторите загрузку или продолжите без него')
  // The failure came after the press and was news to the specialist, so the step has not been
  // sent.
  expect(form.sent()).toEqual([])

  // Pressing again after the message means going on without the failed photos. Only the second
  // one, with the id 70001, is sent.
  await form.submit()
  await expect.poll(form.sent).toEqual([{works: '70001'}])
  await expect(page.getByText('Последний шаг')).toBeVisible()
  await form.button('Назад').tap()
  await expect(page.getByTestId('PpDocItem')).toHaveCount(1)
})

test('a photo whose upload outlasts its sheet is shown as well as sent, also after a retry', async ({
  form,
  page,
  stand,
}) => {
  const works = field('File', 'works', {maxFiles: 3})
  await form.start([
    {id: 'first', elements: [element('CollapsedGroup', {label: 'Работы', elements: [works]})]},
    LAST,
  ])
  // Waits until the sheet is gone, because the next tap is meant for the page beneath it.
  async function closeGroup() {
    await form.button('Готово').tap()
    await expect(page.getByRole('dialog')).toHaveCount(0)
  }

  await page.getByText('Работы').tap()
  stand.rules.add({name: 'saveKEFormFile', times: 1, status: 500})
  await form.attach('/avatars/man-1.png')
  await expect(page.getByText('Повторить загрузку')).toBeVisible()
  // The retry is held, so the sheet can be closed and opened again while the photo is still on its
  // way.
  stand.rules.add({name: 'saveKEFormFile', times: 1, hold: true})
  // The text lies over the tile and lets the touch through.
  await page.getByText('Повторить загрузку').tap({force: true})
  await expect.poll(() => form.requests('saveKEFormFile')).toHaveLength(2)

  await closeGroup()
  await page.getByText('Работы').tap()
  await expect(page.getByText('Фото', {exact: true})).toBeVisible()
  // The open sheet is not the one that began the upload. The finished photo must appear in it all
  // the same.
  stand.rules.release()
  await expect(page.getByTestId('PpDocItem')).toHaveCount(1)

  await closeGroup()
  await form.submit()
  expect(form.sent()).toEqual([{works: '70001'}])
})

test('a collapsed group keeps what its sheet last showed, and nothing that was hidden in it', async ({
  form,
  page,
}) => {
  const row = element('RowGroup', {elements: [input('model', 'Марка')]})
  const conditionForHiding = [
    {toggleId: 'car', hiddenId: 'model', condition: {type: 'EQUAL', targetValue: ''}},
  ]
  // The model sits in a row within the wrapper, so the condition has to reach a field that is not
  // the wrapper's direct child.
  const car = element('Wrapper', {elements: [toggle('car', 'Есть машина'), row], conditionForHiding})
  await form.start([
    {id: 'first', elements: [element('CollapsedGroup', {label: 'Транспорт', elements: [car]})]},
    LAST,
  ])
  // Does one visit to the group: opens its sheet, acts and confirms. The sheet must be gone before
  // the next visit or the submit.
  async function inGroup(act: () => Promise<void>) {
    await page.getByText('Транспорт').tap()
    await act()
    await form.button('Готово').tap()
    await expect(page.getByRole('dialog')).toHaveCount(0)
  }

  await inGroup(async () => {
    await page.getByText('Есть машина').tap()
    await form.input('Марка').fill('Нива')
  })
  await inGroup(async () => {
    await expect(form.input('Марка')).toHaveValue('Нива')
    await page.getByText('Есть машина').tap()
  })
  await form.submit()
  // The model was typed and confirmed on the first visit, but the second one hid it, so it must
  // not be sent.
  expect(form.sent()).toEqual([{car: false}])
})

test('a late address of an earlier position is not sent with the last one', async ({form, page, stand}) => {
  // Set before the form opens, because the map asks for the address of its first position by
  // itself.
  stand.rules.add({name: 'getGeoPointByCoords', times: 1, hold: true})
  await form.start([{id: 'first', elements: [addressMap('home', [])]}, LAST], {asPage: true})
  // The first question has to be on its way before the map moves. Otherwise the held answer could
  // be that of the new position.
  await expect.poll(() => form.requests('getGeoPointByCoords')).toHaveLength(1)
  await drag(page, page.getByTestId('keform_map'), {by: {x: 60, y: 40}})
  await expect(page.getByTestId('keform_suggest_opener')).toContainText(/, \d/)

  // The new address is already shown, so the old answer now arrives last, when it could do harm.
  stand.rules.release()
  await form.submit()
  const [sent = {}] = form.sent()
  // Works out the expected address from the point that was sent. The test needn't know where the
  // drag ended, only that the point and the address belong together.
  const point = {lat: Number(sent['home-latitude']), lon: Number(sent['home-longitude'])}
  expect(sent.home).toContain(addressAt(point).address)
})

test('a search without an answer is not taken for one that found nothing', async ({form, page, stand}) => {
  await form.start([
    {id: 'first', elements: [field('SuggestWithTags', 'tags', {suggestionType: 'SPECIALIZATION'})]},
  ])
  await page.getByTestId('keform_suggest_opener').tap()
  await expect(page.getByTestId('DefaultAutoSuggestItem').first()).toBeVisible()
  // Each search fails until the rules are cleared, so the offer to reload can't vanish through a
  // quiet second try.
  stand.rules.add({name: 'getSuggest', status: 500})
  await page.keyboard.type('сантех')
  await expect(page.getByText('Обновить')).toBeVisible()

  stand.rules.clear()
  await page.getByText('Обновить').tap()
  // The reload has to search for the typed word again: the whole list would have more than one
  // item.
  await expect(page.getByTestId('DefaultAutoSuggestItem')).toHaveCount(1)
})

test('an address that was only typed is not sent before one is chosen from the list', async ({
  form,
  page,
}) => {
  const opener = page.getByTestId('keform_suggest_opener')
  const search = page.getByRole('dialog').getByRole('textbox')
  await form.start([{id: 'first', elements: [addressMap('home', [])]}, LAST], {asPage: true})
  await expect(opener).toContainText(/, \d/)
  await opener.tap()
  await search.fill('тверская')
  await form.button('Готово').tap()
  // The typed words are kept and shown, though they aren't an address yet.
  await expect(opener).toHaveText('тверская')
  await page.getByTestId('keform_submit_button').tap()
  await expect(page.getByRole('alertdialog')).toContainText('Выберите адрес из списка')
  await form.button('Понятно').tap()
  // The refusal comes from the app itself, so nothing may have reached the stand.
  expect(form.sent()).toEqual([])

  await opener.tap()
  await search.fill('тверская')
  await page.getByTestId('DefaultAutoSuggestItem').first().tap()
  await expect(search).not.toBeAttached()
  await form.submit()
  // The capital letter matters: the typed 'тверская' would not pass, the chosen address does.
  expect(form.sent()).toEqual([expect.objectContaining({home: expect.stringContaining('Тверская')})])
})

test('an avatar that is refused or lost on its way is told of', async ({app, form, page, stand}) => {
  await form.start([{id: 'first', elements: [element('RegistrationAvatar')]}], {asPage: true})
  // A refusal with a reason is told in its own words, a failed request in general ones.
  for (const [answer, toast] of [
    [{data: {errors: [{message: 'На фото нет лица'}]}}, 'На фото нет лица'],
    [{status: 500}, 'Что-то пошло не так, повторите попытку'],
  ] as const) {
    stand.rules.add({name: 'loadAvatarRegistration', times: 1, ...answer})
    await form.button('Прикрепить фото').tap()
    await form.holdPhotos('/avatars/woman-3.png')
    await form.button('Выбрать из галереи').tap()
    await app.expectToast(toast)
    // The sheet has to be gone before the next round taps the button beneath it.
    await expect(page.getByRole('dialog')).toHaveCount(0)
  }
})

test('nothing can be changed during a slow submit, and its failure leaves what was entered', async ({
  form,
  page,
  stand,
}) => {
  const notice = element('Notice', {variant: 'AUTO', text: 'Имя увидят клиенты'})
  const trips = copyGroup('trips', 'Ещё', ['Раз'], [input('place', 'Куда')])
  await form.start(
    [
      {id: 'first', cluster: 'Начало', elements: []},
      {id: 'second', cluster: 'Конец', elements: [input('name', 'Имя'), trips, notice]},
    ],
    {asPage: true},
  )
  await form.submit()
  await form.input('Имя').fill('Анна')
  // Held first and failed later: while it is held, the test tries to change the form.
  stand.rules.add({name: 'updateKEForm', times: 1, hold: true, status: 500})
  await form.submit()
  // With force the tap is made without waiting for the button to be ready for it. The next two
  // lines try to jump to another part of the form.
  await form.button('Ещё').tap({force: true})
  await page.getByTestId('header_menu_button').tap()
  await page.getByTestId('cluster_first').tap()
  await expect(page.getByTestId('keform_loader')).toBeVisible()
  stand.rules.release()

  await expect(page.getByTestId('keform_submit_button')).toBeEnabled()
  await expect(page.getByTestId('Toast')).toBeInViewport()
  await expect(page.getByTestId('Toast')).toHaveText('Что-то пошло не так, повторите попытку')
  // A jump to the first cluster would have loaded the form again, so one request means that it did
  // not happen.
  expect(form.requests('getKEForm')).toHaveLength(1)
  await form.submit()
  // The empty first step, the attempt that failed, and its repetition. A copy added during the
  // wait would show up here as a `place`.
  expect(form.sent()).toEqual([{}, {name: 'Анна'}, {name: 'Анна'}])
})

test('whoever has closed a form before its submit failed is told of it', async ({app, form, page, stand}) => {
  await form.start([{id: 'first', elements: [input('name', 'Имя')]}, LAST])
  await form.input('Имя').fill('Анна')
  stand.rules.add({name: 'updateKEForm', times: 1, hold: true, status: 500})
  await form.submit()
  // The submit has to reach the stand before the form is closed, or there would be no failure to
  // tell of.
  await expect.poll(form.sent).toHaveLength(1)
  await app.phone(phone => phone.back())
  await expect(form.sheet).toBeHidden()
  stand.rules.release()
  await expect(page.getByTestId('Toast')).toBeInViewport()
})

test('neither a link nor the end of the app takes a long text away, and it is forgotten once it was sent or its form was closed', async ({
  app,
  form,
  page,
}) => {
  const story = page.getByTestId('KeFormTextArea')
  // Opens the same form for the same order each time and chooses the mark anew. Only the long text
  // is expected to come back.
  async function openStory() {
    await form.open('client_review', {refId: orderIdOf('plain')})
    await form.sheet.getByText('Хорошо', {exact: true}).tap()
    await expect(story).toBeVisible()
  }
  // The app goes to the background first, which gives it a chance to store the text, and then
  // starts afresh. It opens without an account, so the session of the first sign-in has to last.
  const restart = async () => {
    await app.phone(phone => phone.state('background'))
    await app.open()
    await app.expectRoute('OrdersBoard')
    await openStory()
  }
  await app.open({as: 'marina'})
  await app.expectRoute('OrdersBoard')
  await openStory()
  await story.fill('Объяснил всё сразу')
  await restart()
  await expect(story).toHaveValue('Объяснил всё сразу')
  await app.follow('kedesk-react-app://localhost/orders')
  // A link has taken the form away, not the person, so the text must still be there when the form
  // is opened again.
  await expect(form.sheet).not.toBeAttached()
  await openStory()
  await expect(story).toHaveValue('Объяснил всё сразу')

  // Here the person closes the form, and the text goes with it.
  await app.phone(phone => phone.back())
  await expect(form.sheet).toBeHidden()
  await openStory()
  await expect(story).toHaveValue('')

  await story.fill('Заплатил в тот же день')
  // The restart brings the text back from the store before it is sent, so the last check covers a
  // stored text and not one that was only typed.
  await restart()
  await form.button('Оставить отзыв').tap()
  await expect(page.getByText('Спасибо за отзыв')).toBeVisible()
  await expect.poll(() => app.stored('unfinished')).not.toContain('Заплатил')
})

test('a text that was given up in its sheet is not brought back, and so not sent unseen', async ({
  form,
  page,
}) => {
  const sheet = element('Modal', {id: 'sheet', elements: [textarea('story', 'Подробно')]})
  // The short input opens the sheet by its id, and the long text lives in there.
  await form.start([{id: 'first', elements: [input('short', 'Кратко', {modalId: 'sheet'}), sheet]}, LAST])
  await form.opener('Кратко').tap()
  await page.getByTestId('KeFormTextArea').fill('Передумал')
  await form.button('Назад').tap()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await form.submit()
  // The field is sent, but without the words that were given up.
  expect(form.sent()).toMatchObject([{story: ''}])
})

test('a submit that meets an ended session leads to the login, with no failure told over it', async ({
  app,
  form,
  page,
  stand,
}) => {
  await form.start([{id: 'first', elements: [input('name', 'Имя')]}, LAST], {asPage: true})
  // The form must have loaded before the session ends, so that the submit is the first to meet the
  // ended session.
  await expect(form.input('Имя')).toBeVisible()
  stand.use(createAccounts).endSessions(SAMPLE_ACCOUNTS.marina.id)
  await form.submit()
  await app.expectRoute('onboarding')
  await expect(page.getByTestId('Toast')).toBeHidden()
})

test("a form that another order's form or a link displaces is over for its opener, and leaves no trace", async ({
  app,
  form,
  page,
  stand,
}) => {
  await new Board(app, stand).open()
  await form.open('REFUSE_ORDER', {refId: '11'})
  // Makes a choice in the form of order 11. The next form is of the same type, so the choice could
  // slip into it.
  await page.getByText('Далеко ехать').tap()

  await form.open('REFUSE_ORDER', {refId: '3000000000'})
  await expect(page.getByText('Заказ № 3000000000')).toBeVisible()
  await expect(page.getByRole('radio', {checked: true})).toHaveCount(0)

  await app.follow('kedesk-react-app://localhost/orders')
  await expect(form.sheet).not.toBeAttached()
  await app.expectRoute('OrdersBoard')
  // Each form is reported once as closed, the displaced one first, then the one that the link took
  // away.
  await expect.poll(form.closings).toMatchObject([{refId: '11'}, {refId: '3000000000'}])
  expect(form.requests('getKEForm')).toHaveLength(2)
})

test('a link in a sheet opens its page over the form, which is there again with all that was typed', async ({
  app,
  form,
  page,
  stand,
}) => {
  const rules = text(linkRun('Правила', `${stand.url}/documents/terms-of-use`))
  await form.start([{id: 'first', elements: [input('name', 'Имя'), rules]}, LAST])
  await form.input('Имя').fill('Марина')
  await page.getByText('Правила').tap()
  await app.expectRoute('WebViewScreen')
  // The sheet is out of sight but still in the page, which is how it keeps what was typed.
  await expect(form.sheet).not.toBeInViewport()

  await app.phone(phone => phone.back())
  await expect(form.sheet).toBeInViewport()
  await expect(form.input('Имя')).toHaveValue('Марина')
  await form.submit()
  expect(form.sent()).toEqual([{name: 'Марина'}])
  // One load in all: the form has come back, it was not fetched and built again.
  expect(form.requests('getKEForm')).toHaveLength(1)
})

test("a form that waits beneath a link's page is not shown for another order", async ({
  app,
  form,
  page,
  stand,
}) => {
  // The title carries the order's number, so the page itself tells whose form is being shown.
  stand.use(createForms).add('TEST', {
    steps: ({refId, site}) => [
      {
        id: 'first',
        elements: [title(`Заказ ${refId}`), text(linkRun('Правила', `${site}/documents/terms-of-use`))],
      },
    ],
  })
  await new Board(app, stand).open()
  // The answer stays fresh in the cache, however slow the machine is.
  await page.clock.setFixedTime(Date.now())
  await form.open('TEST', {refId: '11'})
  // Object() lets the name be read even while there is no route: it is then undefined, and the
  // press is repeated.
  await pressAgain(page.getByText('Правила'), async () => Object(await app.route()).name === 'WebViewScreen')

  // Holds the form of order 12, which leaves time to see what stands in its place meanwhile. It
  // must be the loader, not the form of order 11.
  stand.rules.add({name: 'getKEForm', times: 1, hold: true})
  await form.open('TEST', {refId: '12'})
  const upper = form.sheet.last()
  await expect(upper.getByTestId('keform_loader')).toBeInViewport()
  await expect(page.getByText('Заказ 11')).not.toBeInViewport()
  await expect.poll(() => form.requests('getKEForm')).toHaveLength(2)
  stand.rules.release()
  await expect(page.getByText('Заказ 12')).toBeInViewport()

  // One step back ends both forms, the upper one and the one that waited beneath the page, while
  // the page of the link stays.
  await app.phone(phone => phone.back())
  await expect.poll(form.closings).toHaveLength(2)
  await expect(form.sheet).toHaveCount(0)
  await app.expectRoute('WebViewScreen')
  // The form on top is reported first, then the one beneath.
  expect(await form.closings()).toMatchObject([{refId: '12'}, {refId: '11'}])
})

test("a form closed over an order's card reloads the order without waiting for it, then runs its close action", async ({
  app,
  form,
  stand,
}) => {
  const closeAction = {id: 'OPEN_FORM', formType: 'SUPPORT_PRIORITY'}
  stand.use(createForms).add('TEST', {steps: () => [{...LAST, closeAction}]})
  await new OrderCard(app, stand).start('plain')
  // Opening the card has loaded the order already, so the later check counts from here.
  const loads = form.requests('getOrder').length
  await form.open('TEST', {refId: orderIdOf('plain'), fromPage: 'orderDetailsScreen'})

  // This answer is never released. If the close action waited for the order, the support form
  // below would not appear.
  stand.rules.add({name: 'getOrder', hold: true})
  await form.submit()
  await expect(form.button('Может подождать')).toBeVisible()
  await expect.poll(() => form.requests('getOrder')).toHaveLength(loads + 1)
  expect(await form.closings()).toMatchObject([{formType: 'TEST', status: 'SUBMITTED'}])
})

test('a sheet over a page leaves the page as it is, and a late second close does not shut it', async ({
  app,
  form,
  page,
  stand,
}) => {
  // The unknown action at the front must not stop the others, and those that follow once the sheet
  // is shut must not shut the page beneath it.
  const closes = [{id: 'NO_SUCH_ACTION'}, {id: 'REDIRECT'}, {id: 'CLOSE'}, {id: 'REDIRECT'}]
  stand.use(createForms).add('ABOVE', {steps: () => [LAST], finalActions: () => closes})
  const hidden = shownWhenOn(toggle('car', 'Есть машина'), [input('model', 'Марка')])
  await form.start(
    [
      {
        id: 'first',
        forward: null,
        elements: [hidden, button('Выше', {id: 'OPEN_FORM', formType: 'above', refId: 7})],
      },
    ],
    {asPage: true},
  )

  await form.button('Выше').tap()
  await expect(page.getByText('Последний шаг')).toBeInViewport()
  await form.submit()
  await expect(form.sheet).not.toBeAttached()
  await app.expectRoute('keForms')
  // The switch of the page is still off, so its hidden field must not have come out while the
  // sheet was open.
  await expect(form.input('Марка')).toHaveCount(0)
  // The end of the sheet is not reported as a closing of the page's form, which is still open. The
  // one closing comes when the page itself is closed.
  expect(await form.closings()).toEqual([])

  await page.getByTestId('header_dots_button').tap()
  await page.getByTestId('header_close_button').tap()
  await app.expectRoute('OrdersBoard')
  await expect.poll(form.closings).toHaveLength(1)
  // The type was given as 'above' and is asked for in capitals. Each form is loaded once, so the
  // page was not fetched again after the sheet.
  expect(form.requests('getKEForm').map(({data}) => Object(data).selector)).toEqual([
    {type: 'TEST', refId: 0},
    {type: 'ABOVE', refId: 7},
  ])
})

test('equal actions run again with each answer, and a sheet gives way to the form that it opens', async ({
  form,
  page,
}) => {
  // A step that submits itself as soon as it is shown. Two of them in a row have equal lists of
  // actions, and if the second were taken for the one already run, the form would stop at 'b'.
  const passing = (id: string) => ({
    id,
    elements: [field('Tag', id, {label: id, value: node(id, 'seen')})],
    actions: [{id: 'SUBMIT'}],
  })
  await form.start([
    passing('a'),
    passing('b'),
    {...LAST, actions: [{id: 'OPEN_FORM', formType: 'SUPPORT_PRIORITY'}]},
  ])

  await form.button('Может подождать').tap()
  await expect(form.sheet).not.toBeAttached()
  await expect(page.getByTestId('empty_portal_host')).toHaveCount(0)
  // Both steps have gone through by themselves, and the third entry is the answer to the form that
  // the last step opened.
  expect(form.sent()).toEqual([{a: 'seen'}, {b: 'seen'}, {priority: 'normal'}])
  // The form gave way before its last step was submitted, so it ends as still in progress.
  expect(await form.closings()).toMatchObject([{formType: 'TEST', status: 'IN_PROGRESS'}])
})

test(
  'in a step of 50 fields a letter redraws its own field and what depends on it',
  COUNTS,
  async ({form, page}) => {
    const renders = await watchRenders(page)
    const fields = Array.from({length: 50}, (_, index) => input(`field-${index}`, `Поле ${index}`))
    // Ties field 49 to field 1: it stays hidden until something is typed there.
    const condition = {toggleId: 'field-1', hiddenId: 'field-49', condition: {type: 'EQUAL', targetValue: ''}}
    await form.start(
      [{id: 'first', elements: [element('Wrapper', {elements: fields, conditionForHiding: [condition]})]}],
      {asPage: true},
    )

    async function typeLetter(value: string) {
      // Clears the counts just before the key, so that neither the tap nor the letter before is
      // counted.
      await renders.forget()
      await page.keyboard.type('а')
      await expect(form.input('Поле 1')).toHaveValue(value)
    }

    // The letters come from the keyboard of the page and go to whatever has the focus, so the
    // field has to be tapped first.
    await form.input('Поле 1').tap()
    // The first letter makes field 49 appear, so two fields may be drawn, and none of the other
    // 48.
    await typeLetter('а')
    await expect(form.input('Поле 49')).toBeVisible()
    expect(await renders.redrawnViews('keform_element_')).toEqual([
      'keform_element_field-1',
      'keform_element_field-49',
    ])

    // With the second letter the condition gives the same result as before, so nothing outside
    // field 1 may be drawn.
    await typeLetter('аа')
    const {inside, outside} = await renders.countAround('keform_element_field-1')
    expect(noteCount('Form of 50: renders in the field for a letter', inside)).toBeGreaterThan(0)
    expect(noteCount('Form of 50: renders elsewhere', outside)).toBe(0)
  },
)

test("the page's sheet answers only the copy that has opened it", async ({form}) => {
  // Only the opener goes into the group. The sheet stays on the page, so both copies share it.
  const [opener, sheet] = dateInput('day', 'День')
  await form.start([
    {id: 'first', elements: [copyGroup('trips', 'Ещё', ['Раз', 'Два'], [opener]), sheet]},
    LAST,
  ])
  await form.press(form.button('Ещё'), async () => (await form.opener('День').count()) === 2)
  await form.chooseDay(form.opener('День').last(), 15)
  await form.submit()
  // The day was chosen from the second copy, so the first must stay without one.
  expect(form.sent()).toMatchObject([{'day.1': '', 'day.2': dateWithDay(15)}])
})
