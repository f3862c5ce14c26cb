/*
 * Checks which status acceptLogs gives to each kind of body; undefined means that the batch was
 * accepted.
 */
import {acceptLogs} from './acceptLogs'

/** As many as a batch of one record may hold: each takes two bytes. */
const MOST_LETTERS = (68 * 1024 - '[""]'.length) / 2

// With 34814 letters the body has 4 + 2 × 34814 = 69632 bytes, exactly the limit; one letter more
// makes 69634.
it.each([
  ['a batch', 'ke-client-metrics', '[{"message": "a"}]', undefined],
  ['an unknown index', 'ke-logs', '[]', 400],
  ['a single record', 'ke-client-logs', '{"message": "a"}', 400],
  ['a cut batch', 'ke-client-logs', '[{"message"', 400],
  ['too many bytes', 'ke-client-logs', `["${'ы'.repeat(MOST_LETTERS + 1)}"]`, 413],
  ['as many bytes as allowed', 'ke-client-logs', `["${'ы'.repeat(MOST_LETTERS)}"]`, undefined],
])('answers %s', (_what, indexName, text, status) => {
  const answer = acceptLogs({query: new URLSearchParams({indexName, time: '1'}), body: Buffer.from(text)})
  expect(answer.status).toBe(status)
})
