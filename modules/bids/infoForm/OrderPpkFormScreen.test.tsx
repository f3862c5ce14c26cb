/*
 * Renders the screen with the route, the navigation and the store's selector replaced. What varies
 * is mockForm, which a test has to set before it renders, since the selector reads it then.
 */
import {fireEvent, screen} from '@testing-library/react'
import type {RootState} from '@vandro/ke-common/store/types'
import {rkeNavigation} from '@vandro/rke-navigation'
import type {BidForms, InfoSlide} from '~/entities/order'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {OrderPpkFormScreen} from './OrderPpkFormScreen'

/**
 * One object for all renders, because the header isn't part of the screen's own output: the test
 * takes headerRight from the last setOptions call and renders it separately.
 */
const mockNavigation = {setOptions: jest.fn()}
jest.mock('@vandro/rke-navigation', () => ({
  ...jest.requireActual('@vandro/rke-navigation'),
  useRkeNavigation: () => mockNavigation,
  useRkeRoute: () => ({params: {orderId: '7', bidType: 'tm_utochn'}}),
}))

let mockForm: BidForms['tm_utochn']
jest.mock('@vandro/ke-common/store/hooks', () => ({
  ...jest.requireActual('@vandro/ke-common/store/hooks'),
  // Runs the screen's real selectors on a state that holds just order 7.
  useAppSelector: (select: (state: RootState) => unknown) =>
    select(Object({orderDetailsMap: {7: {order: {full_view: {bidForms: {tm_utochn: mockForm}}}}}})),
}))

// Without a slide the screen draws nothing, yet its header is still set, so that case can be
// checked too.
test.each<[string, Partial<InfoSlide> | undefined, number]>([
  ['a link', {infoLink: 'https://zelko.example/offer/'}, 1],
  ['no link', {}, 0],
  ['no slide', undefined, 0],
])('the question mark stands only where it leads somewhere: %s', (_what, infoSlideData, marks) => {
  mockForm = {infoSlideData}
  renderInKit(<OrderPpkFormScreen />)
  renderInKit(mockNavigation.setOptions.mock.lastCall?.[0].headerRight())
  expect(screen.queryAllByTestId('header_info_button')).toHaveLength(marks)
})

// The noPaymentNextButton makes the screen draw a plain button in place of the payment form, so
// one click leads on.
test('the form is given the offer whose price was shown, since a newer one may cost more', () => {
  const goTo = jest.spyOn(rkeNavigation, 'goTo').mockReturnValue()
  const bidSlideData = {price_hsh: 'for 90'}
  mockForm = {infoSlideData: {noPaymentNextButton: {buttonText: 'Дальше'}}, bidSlideData}
  renderInKit(<OrderPpkFormScreen />)
  fireEvent.click(screen.getByText('Дальше'))
  expect(goTo.mock.lastCall).toMatchObject(['bidOrderScreen', {cachedBidSlide: bidSlideData}])
})
