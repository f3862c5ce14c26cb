import {act, screen} from '@testing-library/react'
import {noop} from '@vandro/utils'
import type {KeSearchSnippet} from '~/entities/ke-orders-entity'
import {fakeSnippet} from '~/entities/ke-orders-entity/testing/fakeSnippet'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {getOrderCardAccessibilityLabel} from './accessibility'
import {SnippetBody} from './SnippetBody'

type Fields = Partial<KeSearchSnippet>

const now = () => Math.floor(Date.now() / 1000)

const show = (fields: Fields, isCrossSellMode = false) =>
  renderInKit(
    <SnippetBody
      item={fakeSnippet('7', {lastUpdateDate: now(), ...fields})}
      isCrossSellMode={isCrossSellMode}
      onPress={noop}
    />,
  )

const textOf = (testID: string) => screen.queryByTestId(testID)?.textContent?.replaceAll('\u00a0', '_')

/** An icon is a mask, a photo a background. */
const pictures = () =>
  [...document.querySelectorAll('span')].flatMap(element => {
    const style = getComputedStyle(element)
    return (
      (style.getPropertyValue('mask-image') || style.backgroundImage).match(/[\w-]+(?=\.(?:png|jpg))/) ?? []
    )
  })

const photos = (count: number) =>
  Array.from({length: count}, (_, place) => ({host: 'cdn.test', original: `/${place}`, width: 4, height: 3}))

const stations = [
  {name: 'Сокол', color: ['#0f0']},
  {name: 'Химки', color: []},
]

test.each<[Fields, string, string | undefined]>([
  [{}, 'date_text_view', 'Только что'],
  [{noticeLabel: 'Вас выбрали'}, 'date_text_view', 'Вас выбрали'],
  [{price: {prefix: 'до', value: '900'}, secondPrice: {suffix: '₽'}}, 'price_text_view', 'до 900'],
  [{price: {value: '900'}, secondPrice: {value: '50', suffix: '₽'}}, 'price_text_view', '900_• 50 ₽'],
  [{price: {prefix: 'до'}, secondPrice: {value: '50'}}, 'price_text_view', undefined],
  [{geo: {orderLocation: {address: 'Арбат, 1'}}}, 'order_location_view', ' · Арбат, 1'],
  [
    {geo: {clientMayCome: {prefix: 'м.', geoplaces: stations, suffix: '2 км'}}},
    'client_may_come_view',
    'м. _Сокол · Химки 2 км',
  ],
  [{geo: {remote: {}}}, 'remote_view', undefined],
  [{images: photos(3)}, 'photos_counter_view', undefined],
  [{images: photos(5)}, 'photos_counter_view', '+2'],
  [
    {
      badges: [
        {id: '1', label: 'Срочно'},
        {id: '2', label: 'Рядом'},
      ],
    },
    'badges_view',
    'Срочно',
  ],
])('%j draws %s as %j', (fields, testID, text) => {
  show(fields)
  expect(textOf(testID)).toBe(text)
})

test.each<[Fields, string[]]>([
  [{isReposted: true}, ['clockRefresh']],
  [{isReposted: true, noticeLabel: 'Вас выбрали'}, []],
  [{headerIcon: 'PREMIUM'}, ['diamondSolid']],
  [{status: {color: '#2EB518'}}, ['check']],
  [{status: {color: '#2eb518'}}, []],
  [
    {
      badges: [
        {id: '1', imageKey: 'BOLT'},
        {id: '2', imageKey: 'NEW'},
      ],
    },
    ['zapSolid', 'infoSolid'],
  ],
  [{images: photos(4)}, ['0-w32', '0-w620', '1-w32', '1-w620', '2-w32', '2-w620']],
  [{images: [{host: 'cdn.test', original: '/0', width: 0, height: 0}]}, []],
])('%j has the pictures %j', (fields, names) => {
  show(fields)
  expect(pictures()).toEqual(names)
})

test('a narrow card has neither the fresh mark nor photos', () => {
  const order = {isFresh: true, images: photos(1)}
  const extras = () => screen.queryAllByTestId(/is_fresh_viewed_mark|photos_preview_gallery/)
  const wide = show(order)
  expect(extras()).toHaveLength(2)
  wide.unmount()

  show(order, true)
  expect(extras()).toHaveLength(0)
})

test('an opened order fades but for its date and status, and is no longer fresh', () => {
  show({
    isViewed: true,
    isFresh: true,
    schedule: 'Завтра',
    status: {text: 'Ждёт'},
    badges: [{id: '1', label: 'Срочно'}],
  })
  const faded = [...document.querySelectorAll('div')].filter(view => getComputedStyle(view).opacity === '0.6')

  expect(faded.map(({textContent}) => textContent)).toEqual(['Заказ 7', 'Завтра', 'Срочно'])
  expect(screen.queryByTestId('is_fresh_viewed_mark')).toBeNull()
})

test('the age of an order that stays on the screen goes on', () => {
  jest.useFakeTimers({now: new Date('2026-03-05T12:00')})
  show({lastUpdateDate: now() - 3 * 60})
  expect(textOf('date_text_view')).toBe('3 минуты назад')
  act(() => jest.advanceTimersByTime(40 * 60_000))
  expect(textOf('date_text_view')).toBe('43 минуты назад')
  jest.useRealTimers()
})

const a = (length: number) => 'а'.repeat(length)

test.each<[Fields, string]>([
  [
    {
      price: {value: '900', suffix: '₽'},
      description: 'Течёт кран',
      clientInfo: {name: 'Анна'},
      isReposted: true,
    },
    'Заказ - Заказ 7. 900 ₽. Описание - Течёт кран. Имя клиента - Анна. Заказ был обновлен только что',
  ],
  [
    {title: '', description: `${a(80)}. ${a(200)}`},
    `Заказ. Описание - ${a(80)}. Заказ был создан только что`,
  ],
  [{title: '', description: a(120)}, `Заказ. Описание - ${a(120)}. Заказ был создан только что`],
  [{title: '', description: a(121)}, `Заказ. Описание - ${a(119)}. Заказ был создан только что`],
])('what a screen reader says: %#', (fields, spoken) => {
  expect(getOrderCardAccessibilityLabel(fakeSnippet('7', {lastUpdateDate: now(), ...fields}))).toBe(spoken)
})
