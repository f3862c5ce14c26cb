/*
 * Checks that the log form of a chat event keeps ids, kinds and codes but drops what people wrote,
 * their names and their phones. Each row gives an event with such data in its payload and the
 * payload expected in the log.
 */
import {type ChatEvent, convertEventToLog} from './chatEvents'

const call = {_id: 'a7', type: 'call', phone: '+79990001122', label: 'Позвонить Ольге'}
/**
 * The phone sits in both the message and the stack, so the error has to be stripped as well as the
 * payload.
 */
const cannotOpen = {
  type: 'Error',
  message: 'Could not open tel:+79990001122',
  stack_trace: 'tel:+79990001122',
}

test.each<[ChatEvent['type'], Partial<ChatEvent>, object]>([
  [
    'MESSAGE_ACTION_HANDLER_ERROR',
    {msgData: {action: call, messageId: '5'}, error: cannotOpen},
    {action: {_id: 'a7', type: 'call'}, messageId: '5'},
  ],
  ['MESSAGE_ACTION_UNMATCHED', {msgData: {actions: [call]}}, {actions: [{_id: 'a7', type: 'call'}]}],
  [
    'MESSAGE_LINK_HANDLER_ERROR',
    {msgData: {messageId: '5', href: 'tel:+79990001122'}, error: cannotOpen},
    {messageId: '5'},
  ],
  [
    'ICEBREAKER_SET',
    {msgData: {icebreaker: {greeting: 'Ольга!'}, index: 1, composedText: 'Мой номер +79990001122'}},
    {index: 1},
  ],
  [
    'SENDER_FILES_REJECTED',
    {msgData: {validationErrors: [{file: {name: 'Ольга.pdf'}, errors: [{code: 'FILE_INVALID_TYPE'}]}]}},
    {validationErrors: [{errors: [{code: 'FILE_INVALID_TYPE'}]}]},
  ],
])('the log of %s has ids and kinds, and no words, names or phones', (type, fields, msgData) => {
  const record = convertEventToLog({type, level: 'INFO', ...fields})
  expect(record.msgData).toEqual(msgData)
  // Searches the whole record, beyond the payload compared above: the private values in the rows
  // are in Cyrillic or contain 7999.
  expect(JSON.stringify(record)).not.toMatch(/[а-я]|7999/i)
})
