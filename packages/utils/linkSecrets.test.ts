/*
 * Checks that secret values are masked in a link, in links nested inside it, and in objects read
 * from one, while the neighbouring pairs survive.
 */
import {maskLinkData, maskLinkSecrets} from './linkSecrets'

/**
 * Each call encodes once more, so the "=" of an inner pair reads %3D after one call and %253D
 * after two.
 */
const carrying = (url: string) => `app://host/webview?url=${encodeURIComponent(url)}&title=T`

// In the third row the secret's own %26 becomes %2526 and must be masked with it, whereas the real
// "&" becomes %26 and ends the secret.
test.each([
  ['app://host/orders?emailConfirm=5a&section=1', 'app://host/orders?emailConfirm=***&section=1'],
  ['https://site/a?authToken=JWT%20a%26b#top', 'https://site/a?authToken=***#top'],
  [carrying('https://site/a?ke_tkn=a%26b&x=1'), carrying('https://site/a?ke_tkn=***&x=1')],
  [carrying(carrying('https://site/a?ke_tkn=abc&x=1')), carrying(carrying('https://site/a?ke_tkn=***&x=1'))],
  ['app://host/order?sub2=7', 'app://host/order?sub2=7'],
])('%s is shown as %s', (link, shown) => {
  expect(maskLinkSecrets(link)).toBe(shown)
})

test('what was read from a link loses its secrets too', () => {
  const read = {
    params: {emailConfirm: '5', url: 'https://site/?ke_tkn=abc', orderId: 7},
    error: new Error('No app opens site/?ke_tkn=abc'),
  }
  expect(maskLinkData(read)).toEqual({
    params: {emailConfirm: '***', url: 'https://site/?ke_tkn=***', orderId: 7},
    error: new Error('No app opens site/?ke_tkn=***'),
  })
})
