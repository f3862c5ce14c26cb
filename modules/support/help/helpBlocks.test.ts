/*
 * Checks how items fall into the three blocks; each block is written as its ids joined by spaces,
 * so '' is an empty block.
 */
import {getHelpBlocks} from './helpBlocks'

test.each([
  ['game25 intercom otherApps aboutApp', false, ['intercom', 'otherApps aboutApp', 'game25']],
  ['intercom supportFaq', false, ['supportFaq', '', '']],
  ['intercom supportFaq', true, ['intercom supportFaq', '', '']],
])('"%s", with unread messages: %s', (ids, hasUnread, blocks) => {
  const items = ids.split(' ').map(id => ({id, title: id, type: id}))
  expect(getHelpBlocks(items, hasUnread).map(block => block.items.map(({id}) => id).join(' '))).toEqual(
    blocks,
  )
})
