import {screen} from '@testing-library/react'
import type {InfoSlide} from '~/entities/order'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {OrderPpkFormScreen} from './OrderPpkFormScreen'

const mockNavigation = {setOptions: jest.fn()}
jest.mock('@vandro/rke-navigation', () => ({
  ...jest.requireActual('@vandro/rke-navigation'),
  useRkeNavigation: () => mockNavigation,
  useRkeRoute: () => ({params: {orderId: '7'}}),
}))

let mockSlide: Partial<InfoSlide> | undefined
jest.mock('@vandro/ke-common/store/hooks', () => ({
  ...jest.requireActual('@vandro/ke-common/store/hooks'),
  useAppSelector: () => mockSlide,
}))

test.each<[string, Partial<InfoSlide> | undefined, number]>([
  ['a link', {infoLink: 'https://zelko.example/offer/'}, 1],
  ['no link', {}, 0],
  ['no slide', undefined, 0],
])('the question mark stands only where it leads somewhere: %s', (_what, slide, marks) => {
  mockSlide = slide
  renderInKit(<OrderPpkFormScreen />)
  renderInKit(mockNavigation.setOptions.mock.lastCall?.[0].headerRight())
  expect(screen.queryAllByTestId('header_info_button')).toHaveLength(marks)
})
