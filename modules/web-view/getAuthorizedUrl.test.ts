import {getAuthorizedUrl} from './getAuthorizedUrl'

test.each([
  ['/help', '/help?ke_name=KEX&ke_tkn=a%2Bb'],
  ['/help?back=/a?b=%20', '/help?ke_name=KEX&ke_tkn=a%2Bb&back=/a?b=%20'],
  ['/help#/topic?id=1', '/help?ke_name=KEX&ke_tkn=a%2Bb#/topic?id=1'],
])('the session goes in front of what %s has of its own', (path, authorized) => {
  expect(getAuthorizedUrl(`https://zelko.example${path}`, undefined, 'a+b')).toBe(
    `https://zelko.example${authorized}`,
  )
})
