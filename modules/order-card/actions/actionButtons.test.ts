/*
 * Pins down how the server's order data turns into buttons, a status line and the set of actions
 * offered at the bottom of the card. Each function is called directly with small hand-made views,
 * without a store or rendering.
 */
import type {OrderFullView} from '~/entities/order'
import {availableActions, generateButtonFromFormMap, generateStatus} from './actionButtons'

const button = {label: 'Кнопка'}

test('a dynamic button replaces the plain one whole, and unknown keys are dropped', () => {
  // `zayavka` comes in both maps. The result has no `shortLabel`, because the dynamic button is
  // not merged with the plain one, and its own `buttonKey` wins over the key it is filed under.
  const buttons = generateButtonFromFormMap({
    buttons: {zayavka: {label: 'Откликнуться', shortLabel: 'Отклик'}, refuse: button, call: button},
    dynamic_buttons: {zayavka: {label: 'Уточнить', buttonKey: 'tml_form'}},
  })
  expect(buttons).toEqual({
    zayavka: {label: 'Уточнить', buttonKey: 'tml_form'},
    refuse: {...button, buttonKey: 'refuse'},
  })
})

const reportJSON = {report: {status: {label: 'В работе', backgroundColor: 'blue'}}}
const status = {s4status: 'Ждёт'}

// The report's status needs both the flag and the report itself; lacking either, the plain status
// is used, with a default colour if it has none. An empty plain status gives no line.
test.each([
  [
    {status, reportJSON, new_reports_enabled: true},
    {title: 'В работе', color: 'blue'},
  ],
  [
    {status, reportJSON},
    {title: 'Ждёт', color: 'rgba(255, 173, 11, 1)'},
  ],
  [
    {status: {...status, color4status: 'red'}, new_reports_enabled: true},
    {title: 'Ждёт', color: 'red'},
  ],
  [{status: {s4status: ''}}, undefined],
])('the status line of %j', (view, line) => expect(generateStatus(view)).toEqual(line))

const open = {form: {buttons: {zayavka: button, refuse: button}}}
/**
 * `take` and `join_chat` together mark the order as one whose client has chosen; either alone
 * would not.
 */
const chosen = {form: {buttons: {zayavka: button, take: button, join_chat: button}}}

// Empty objects count here: `last_zayavka: {}` is already a bid, and a tariffs block with an empty
// list still removes the action bar.
test.each<[string, OrderFullView, {isAuto?: boolean; isHidden?: boolean}, string[]]>([
  ['an open order', open, {}, ['accept', 'decline', 'hasActionBar']],
  ['an order with tariffs', {...open, tariffs_block: {tariffs: []}}, {}, ['accept', 'decline']],
  ['an order that is assigned automatically', open, {isAuto: true}, ['accept', 'decline']],
  ['an order whose client has chosen', chosen, {}, ['accept', 'joinChat']],
  ['an order with a bid', {...chosen, last_zayavka: {}}, {}, ['leadsToChat']],
  ['a preview', chosen, {isHidden: true}, []],
  ['a preview with a bid', {...open, last_zayavka: {}}, {isHidden: true}, []],
])('what %s offers', (_, full_view, {isAuto, isHidden}, offered) => {
  const actions = availableActions({id: '7', is_auto_nazn: isAuto, full_view}, isHidden)
  // Lists the names of the truthy entries in the order in which `availableActions` returns them,
  // so reordering its keys breaks these expectations.
  expect(Object.entries(actions).flatMap(([name, value]) => (value ? name : []))).toEqual(offered)
})
