/*
 * Feeds `parseNotification` raw pushes in the shapes of both platforms and compares the whole
 * result. Each row names the platform and the case, then gives the raw input and the expected
 * push, or null where the parser must refuse. Small builders make the nested inputs, so a row
 * shows little more than what matters to it.
 */
import {os} from '~/platform/os'
import {parseNotification} from './parseNotification'

// A plain object that can be changed: each row writes its platform into it, and the parser reads
// `os.name` anew at every call.
jest.mock('~/platform/os', () => ({os: {name: 'android'}}))

const texts = {title: 'Новый заказ', message: 'Репетитор по физике'}
const link = {deeplink: 'kedesk-app://orders', ev_code: 'new_order', placeholder_name: 'Анна'}
/**
 * A null trigger makes the parser throw while it reads the nested part, and its catch turns that
 * into null.
 */
const shown = (trigger: object | null) => ({
  request: {identifier: 'request-1', content: {title: texts.title, body: texts.message}, trigger},
})
/**
 * `order_id` is a number here but the text "5" in the expected push, because the iOS branches
 * convert it.
 */
const rawIos = (aps: object) => ({aps, data: {hsh: 'h', order_id: 5, tag: 't', ...link}})
/**
 * The parser makes up a random id in base 36 for such a push, so only its alphabet can be checked.
 */
const ofRawIos = {id: expect.stringMatching(/^[0-9a-z]+$/), hash: 'h', order_id: '5', tag: 't', ...link}

test.each<[string, string, unknown, object | null]>([
  [
    'android',
    'a remote message',
    {data: {id: '7', hsh: 'h', order_id: '5', ...texts, ...link}, messageId: 'm'},
    {id: '7', hash: 'h', order_id: '5', ...texts, ...link, is_silent: false},
  ],
  [
    'android',
    'a clicked one without an id of its own',
    shown({remoteMessage: {data: texts, messageId: 'm'}}),
    {id: 'm', ...texts, is_silent: false},
  ],
  [
    'android',
    'one with an empty message',
    {data: {message: '', push_token: 'p'}, messageId: null},
    {message: '', push_token: 'p', is_silent: true},
  ],
  ['android', 'one without data', {messageId: 'm'}, null],
  ['android', 'a local notification', shown(null), null],
  ['android', 'a text', 'push', null],
  [
    'ios',
    'a clicked one',
    shown({payload: {hsh: 'h', order_id: 5, ...link}}),
    {id: 'request-1', hash: 'h', order_id: '5', ...texts, ...link, is_silent: false},
  ],
  ['ios', 'one without a payload', shown({}), null],
  ['ios', 'a silent payload', rawIos({'content-available': 1}), {...ofRawIos, is_silent: true}],
  [
    'ios',
    'one with texts',
    rawIos({'content-available': 1, alert: {title: texts.title, body: texts.message}}),
    {...ofRawIos, ...texts, is_silent: false},
  ],
  [
    'ios',
    'one with a single text',
    rawIos({'content-available': 1, alert: texts.message}),
    {...ofRawIos, message: texts.message, is_silent: false},
  ],
  ['ios', 'one without content', rawIos({'content-available': 0}), {...ofRawIos, is_silent: false}],
  ['ios', 'a payload without data', {aps: {'content-available': 1}}, null],
  ['ios', 'nothing', null, null],
])('%s: %s', (name, _what, raw, push) => {
  Object.assign(os, {name})
  // `toEqual` passes over properties that are undefined, so the expected pushes needn't list the
  // fields that are missing.
  expect(parseNotification(raw)).toEqual(push)
})
