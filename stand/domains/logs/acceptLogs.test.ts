import {acceptLogs} from './acceptLogs'

it.each([
  ['a batch', 'ke-client-metrics', '[{"message": "a"}]', undefined],
  ['an unknown index', 'ke-logs', '[]', 400],
  ['a single record', 'ke-client-logs', '{"message": "a"}', 400],
  ['a cut batch', 'ke-client-logs', '[{"message"', 400],
  // Each letter takes two bytes.
  ['too many bytes', 'ke-client-logs', `["${'ы'.repeat(34815)}"]`, 413],
  ['as many bytes as allowed', 'ke-client-logs', `["${'ы'.repeat(34814)}"]`, undefined],
])('answers %s', (_what, indexName, text, status) => {
  const answer = acceptLogs({query: new URLSearchParams({indexName, time: '1'}), body: Buffer.from(text)})
  expect(answer.status).toBe(status)
})
