/*
 * Checks the chat's rules as tables of cases: album rows, dates, the message menu, file limits and
 * the merging of options. The clock stands still at noon UTC on 10 March 2026, because the dates
 * and the menu depend on the present time. The time zone set by the date cases is shared by the
 * whole module and is not put back afterwards.
 */
import {contextMenuPermissionsPredicate} from '../actions/contextMenu'
import {getFilesValidationErrorMessage, validateFiles} from '../composer/validateFiles'
import {createChatUser} from '../records/factories'
import {createStubMessage} from '../records/stubs'
import {DEFAULT_OPTIONS, mergeCoreOptions} from '../scope/options'
import {composeAlbum} from './composeAlbum'
import {getLocalDateString, getReadableDate, getReadableTime, setGlobalTimezone} from './dates'

beforeAll(() => jest.useFakeTimers({now: new Date('2026-03-10T12:00:00Z')}))
afterAll(() => jest.useRealTimers())

// Shares are cut down to whole percents, so a row may fall short of 100: W and S weigh 0.5 and
// 0.35, which gives 58.8 and 41.2, hence "58 41".
test.each([
  ['S', '100'],
  ['US', '100 / 100'],
  ['WS', '58 41'],
  ['SSS', '50 50 / 100'],
  ['WSV', '100 / 57 42'],
  ['VVV', '33 33 33'],
  ['VVVVV', '50 50 / 33 33 33'],
])('an album of %s lies as %s', (shapes, rows) => {
  // Over a height of 1000 these lie at the edges of the classes: 1.77 is just under 16:9, and 0.83
  // just under 5:6. The zero width has no usable ratio and counts as square.
  const widths: Record<string, number> = {U: 2000, W: 1777, S: 0, V: 833}
  const album = composeAlbum([...shapes].map(shape => ({width: widths[shape], height: 1000})))
  expect(album.map(row => row.map(({gridBasis}) => gridBasis.slice(0, -1)).join(' ')).join(' / ')).toBe(rows)
})

// Moscow is three hours ahead of UTC, so 21:05 UTC is already the next day there. The year appears
// for dates before 1 April 2025, the first of the month eleven months back.
test.each([
  ['2026-03-09T21:05:00Z', 'Сегодня', '0:05', '2026-03-09T21:00:00.000Z'],
  ['2026-03-09T20:59:00Z', 'Вчера', '23:59', '2026-03-08T21:00:00.000Z'],
  ['2025-04-05T06:05:00Z', '5 апреля', '9:05', '2025-04-04T21:00:00.000Z'],
  ['2025-03-05T06:05:00Z', '5 марта 2025', '9:05', '2025-03-04T21:00:00.000Z'],
  ['never', '', '', ''],
])('in Moscow %s reads as "%s", "%s"', (date, day, time, dayStart) => {
  setGlobalTimezone('Europe/Moscow')
  const readableDay = getReadableDate(date, {useRelativeDates: true, useOptionalYear: true})
  expect([readableDay, getReadableTime(date), getLocalDateString(date)]).toEqual([day, time, dayStart])
})

/**
 * Exactly fifteen minutes before the frozen now, when DELETE and EDIT are already gone. An edit
 * one second later brings them back.
 */
const OLD = '2026-03-10T11:45:00Z'

test.each([
  [{}, {}, 'REPLY COPY DELETE EDIT'],
  [{dateCreated: OLD}, {}, 'REPLY COPY'],
  [{dateCreated: OLD, dateEdited: '2026-03-10T11:45:01Z'}, {}, 'REPLY COPY DELETE EDIT'],
  [{$type: 'inbound', $state: 'edit'}, {}, 'COPY DELETE'],
  [{isDeleted: true}, {}, 'REPLY'],
  [{$content: {text: ''}}, {}, 'REPLY DELETE EDIT'],
  [{}, {isReadOnly: true}, 'COPY'],
  [{dateCreated: OLD}, {isReadOnly: true, isAdminMode: true}, 'COPY DELETE'],
] as const)('the menu of %j in %j offers %s', (fields, mode, offered) => {
  // Both flags are on, so a missing DELETE or EDIT comes from the case's own fields or mode.
  const message = {
    ...createStubMessage({author: createChatUser(), text: 'Добрый день'}),
    editable: true,
    deletable: true,
    ...fields,
  }
  const isAllowed = contextMenuPermissionsPredicate(message, {isAdminMode: false, isReadOnly: false, ...mode})
  // OTHER is in no expected list, so an unknown action has to be refused.
  expect(['REPLY', 'COPY', 'DELETE', 'EDIT', 'OTHER'].filter(isAllowed).join(' ')).toBe(offered)
})

const MB = 1024 ** 2

// Nine attached files leave room for one of three. Beside 90 MB a file of 12 is too much, yet the
// 5 after it still fits. A file with two faults counts once but gives both reasons.
test.each([
  [[1, 1, 1], 'image/png', {totalFiles: 9}, 1, '2 файла', ['Прикрепить за раз можно не больше 10 файлов']],
  [[12, 5], 'image/gif', {totalSize: 90 * MB}, 1, '1 файл', ['Максимальный размер всех файлов 100Мб']],
  [
    [16],
    'application/pdf',
    {},
    0,
    '1 файл',
    ['Можно прикреплять только картинки', 'Максимальный размер файла 15Мб'],
  ],
])('files of %j MB, %s, beside %j', (sizes, type, attached, acceptedCount, rejected, details) => {
  const files = sizes.map(size => ({type, size: size * MB}))
  const [accepted, rejections] = validateFiles(files, DEFAULT_OPTIONS.behaviour.imageValidation, attached)
  expect(accepted).toHaveLength(acceptedCount)
  expect(getFilesValidationErrorMessage(rejections)).toEqual({
    title: `Не удалось прикрепить ${rejected}`,
    details,
  })
})

test('the first options beat the second, lists replace lists, and the defaults stay', () => {
  const options = mergeCoreOptions(
    {
      behaviour: {disableStickyScrollFrom: [], imageValidation: {acceptTypes: ['image/png']}},
      labels: {chatDisabled: null},
    },
    {labels: {chatDisabled: 'Чат закрыт', senderPlaceholder: 'Текст'}},
  )
  // An empty list comes out as "none", null beats a text from the second options, and maxFiles
  // stays beside the replaced acceptTypes.
  expect(options).toMatchObject({
    behaviour: {disableStickyScrollFrom: 'none', imageValidation: {acceptTypes: ['image/png'], maxFiles: 10}},
    labels: {chatDisabled: null, senderPlaceholder: 'Текст'},
  })
  // Merging must leave the shared defaults as they were.
  expect(DEFAULT_OPTIONS.labels.senderPlaceholder).toBe('Сообщение')
})
