/*
 * Mounts the service choice in an opened sheet under fake timers and drives it by typing and
 * tapping, while each test decides when and how a load ends. `openChoice` hands back the pending
 * loads by search text, so a test must answer the first load, for '', itself. The expectations
 * read the rows in screen order, the toast calls and the handed-over result.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {createManageablePromise, type ManageablePromise} from '@vandro/utils'
import {convertServicesToSuggestItems, type SuggestItem} from '~/entities/suggest'
import {MicroBottomSheet} from '~/shared/ui/uikit'
import {setApi} from '~/shared/ui/uikit/components/Toast/toastApi'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {ServiceChoice} from './SuggestModalPortal'

const NAMES = ['плитка', 'покраска', 'потолки', 'двери']
const items = (...ids: number[]) =>
  convertServicesToSuggestItems(ids.map(id => ({id, name: NAMES[id] ?? ''})))
/**
 * The names are stored in lower case and shown through `upperFirst`, hence the capitals. An empty
 * list gives [] here, not an error.
 */
const rows = () => screen.queryAllByText(/^(Плитка|Покраска|Потолки|Двери)$/).map(row => row.textContent)
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const search = (value: string) => fireEvent.change(screen.getByRole('textbox'), {target: {value}})

async function tap(words: string) {
  fireEvent.click(screen.getByText(words))
  await wait(1000)
}

/** Opens the choice with "двери" on the photo; the server answers when it is told to. */
async function openChoice() {
  const loads = new Map<string, ManageablePromise<SuggestItem[]>>()
  const handleResult = jest.fn()
  function loadData(text: string) {
    const load = createManageablePromise<SuggestItem[]>()
    // A second load of the same text replaces the first, so after a retry `answer` settles the new
    // promise and not the rejected one.
    loads.set(text, load)
    return load.promise
  }
  renderInKit(
    <MicroBottomSheet initiallyOpened>
      <ServiceChoice
        title="Услуги"
        multiChoiceLimit={2}
        initialSelectedItems={items(3)}
        close={jest.fn()}
        {...{loadData, handleResult}}
      />
    </MicroBottomSheet>,
  )
  // Runs out the search delay, so the load for '' is already waiting in the map.
  await wait(300)
  const answer = (text: string, found: SuggestItem[]) => act(async () => loads.get(text)?.res(found))
  return {loads, answer, handleResult}
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test("the photo's services lead the list, and only the answer to the last search is shown", async () => {
  const {loads, answer} = await openChoice()
  await answer('', items(0, 1))
  expect(rows()).toEqual(['Двери', 'Плитка', 'Покраска'])

  // The pause of 299 is one millisecond short: the next change clears the timer, and "п" is never
  // loaded.
  for (const [text, pause] of [
    ['п', 299],
    ['по', 300],
    ['пот', 300],
  ] as const) {
    search(text)
    await wait(pause)
  }
  expect([...loads.keys()]).toEqual(['', 'по', 'пот'])
  await answer('пот', items(2))
  // The older search answers last. Were it accepted, "Покраска" would appear too.
  await answer('по', items(1, 2))
  expect(rows()).toEqual(['Потолки'])
})

test('a tick over the limit is refused until another is taken back', async () => {
  const showToast = jest.fn()
  setApi({showToast, hideToast: jest.fn(), destroyToast: jest.fn()})
  const {answer, handleResult} = await openChoice()
  await answer('', items(0, 1))

  // "Двери" is ticked from the start, so "Покраска" makes two and "Плитка" is refused. Unticking
  // "Двери" leaves one, and the second tap on "Плитка" fits.
  for (const words of ['Покраска', 'Плитка', 'Двери', 'Плитка', 'Сохранить']) await tap(words)
  expect(showToast.mock.calls).toEqual([['Выберите не более 2 пунктов', {design: 'danger'}]])
  // Matched loosely, since the chosen items also carry `removable`. The order is that of ticking:
  // 1, then 0.
  expect(handleResult.mock.calls).toMatchObject([[items(1, 0)]])
})

test("services that can't be loaded are not taken for none, and another try shows them", async () => {
  const {loads, answer} = await openChoice()
  await answer('', [])
  search('п')
  await wait(300)
  await act(async () => loads.get('п')?.rej(new Error('No answer')))
  expect(screen.queryByText('Не нашли такую услугу')).toBeNull()

  await tap('Обновить')
  await answer('п', items(0))
  expect(rows()).toEqual(['Плитка'])
})
