import {getAuthorizedUrl, withoutSession} from './getAuthorizedUrl'

test.each([
  ['/help', '/help?ke_name=KEX&ke_tkn=a%2Bb'],
  ['/help?back=/a?b=%20', '/help?ke_name=KEX&ke_tkn=a%2Bb&back=/a?b=%20'],
  ['/help#/topic?id=1', '/help?ke_name=KEX&ke_tkn=a%2Bb#/topic?id=1'],
])('the session goes in front of what %s has of its own', (path, authorized) => {
  expect(getAuthorizedUrl(`https://zelko.example${path}`, undefined, 'a+b')).toBe(
    `https://zelko.example${authorized}`,
  )
})

test.each([
  ['/cabinet?ke_tkn=theirs&tab=2#top', '/cabinet?tab=2#top'],
  ['/cabinet?tab=2&ke%5Ftkn=theirs', '/cabinet?tab=2&'],
  ['/cabinet?ke.tkn=theirs&ke+tkn=theirs&ke%20tkn=theirs&+ke[tkn=theirs&%20ke%5Btkn=theirs', '/cabinet?'],
  ['/cabinet?AUTHTOKEN=JWT%20theirs', '/cabinet?'],
  [`/go?to=${encodeURIComponent(encodeURIComponent('/cabinet?ke_tkn=theirs'))}&sale=50%`, '/go?sale=50%'],
  ['/go?to=%2Fcabinet%3Fke%255Ftkn%3Dtheirs%26s%3D50%25', '/go?'],
  ['/go?to=%2Fcabinet%3Fke%09_tkn%3Dtheirs', '/go?'],
  ['/cabinet#ke_tkn=theirs', '/cabinet#'],
  ['/help?back=/a?b=%20', '/help?back=/a?b=%20'],
])("without anybody's session, %s is %s", (path, own) => {
  expect(withoutSession(`https://zelko.example${path}`)).toBe(`https://zelko.example${own}`)
})
