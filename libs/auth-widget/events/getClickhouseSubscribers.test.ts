/*
 * Runs the analytics subscribers through a real event notifier and compares what reaches the sink.
 * A row holds an event's name, its payload and the calls expected, so the merging of base params
 * is tested along with the mapping.
 */
import {createEventNotifier} from './createEventNotifier'
import {getClickhouseSubscribers} from './getClickhouseSubscribers'
import type {EventName, WidgetEvents} from './widgetEvents'

/**
 * Set as base params before each row. The first row shows both effects: these fields appear in the
 * call though the payload has only `auth_type`, and `phone` is gone.
 */
const BASE = {auth_type: 'phone', from_section: 'login'} as const
const askForSupport = {title: '', message: '', chatMessage: '', supportPayload: {checkId: 'c1'}}

// The two rows for `errorReceived` differ in the code: a missing one becomes 'auth_client_core',
// while an empty one stays empty.
test.each<[EventName, WidgetEvents[EventName], [string, object][]]>([
  ['strategyChosen', {auth_type: 'phone', phone: '79990000000'}, [['auth_widget_type_chosen', BASE]]],
  ['phoneChanged', {phone: '79990000000'}, []],
  ['goToStart', {checkId: 'c1'}, []],
  [
    'goToStart',
    {from_section: 'askForSupportForm', checkId: 'c1'},
    [['auth_enter_another_phone_clicked', {check_id: 'c1'}]],
  ],
  [
    'errorReceived',
    {message: 'Нет.'},
    [
      [
        'auth_widget_error_received',
        {...BASE, message: 'Нет.', error_message: 'Нет.', error_type: 'auth_client_core'},
      ],
    ],
  ],
  [
    'errorReceived',
    {message: '', extra: {code: ''}},
    [['auth_widget_error_received', expect.objectContaining({error_type: ''})]],
  ],
  [
    'askForSupportForm',
    {answer: {askForSupport}},
    [['ask_for_support_form_shown', {data: 'phone', from_section: 'login', check_id: 'c1'}]],
  ],
  [
    'chatSupportOpened',
    askForSupport,
    [['page_admin_chat_shown', {from_section: 'login_error', check_id: 'c1'}]],
  ],
])('%s with %j', async (name, payload, sent) => {
  const registerEvent = jest.fn()
  const notifier = createEventNotifier(getClickhouseSubscribers({registerEvent}))
  notifier.setBaseParams(BASE)
  await notifier.notify(name, payload)

  // Compares the whole list of calls, so an empty list demands that nothing was sent.
  expect(registerEvent.mock.calls).toEqual(sent)
})
