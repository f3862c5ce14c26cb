/*
 * Checks that a card's status gets the same colour whether its theme names it or, with the theme
 * undefined, its hex value does.
 */
import {screen} from '@testing-library/react'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import type {MessengerCardItem} from './cardItems'
import {MessengerCard} from './MessengerCard'

test.each([
  ['loaded', {theme: 'SUCCESS'}],
  ['changed while the list was open', {theme: undefined}],
])('a status has its colour when it was %s', (_, status) => {
  const item = {
    orderId: 7,
    clientName: 'Вера',
    status: {title: 'В работе', color: '#2EB518', ...status},
  } as MessengerCardItem
  renderInKit(<MessengerCard item={item} onPressItem={jest.fn()} />)
  // The item's own #2EB518 would be rgb(46, 181, 24), so this value shows that the colour comes
  // from the design system's token.
  expect(getComputedStyle(screen.getByText('В работе')).color).toBe('rgb(27, 181, 119)')
})
