import {act, fireEvent, screen} from '@testing-library/react'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {rkeNavigation} from '@vandro/rke-navigation'
import {getDefaultStore} from 'jotai'
import {generateSessionData, mapSessionDataAtom, sessionDataAtom} from '~/entities/ke-orders-entity'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {emptyStateActionsHandler} from './emptyStateActionsHandler'
import {OrdersBoardEmptyState} from './OrdersBoardEmptyState'

const atoms = getDefaultStore()
const goTo = jest.spyOn(rkeNavigation, 'goTo').mockImplementation()

const view = (actionType = 'open_map') => ({
  title: 'Пусто',
  imageKey: 'NEW',
  button: {label: 'Дальше', actionType},
})

const showOnBoard = (actionType?: string) =>
  renderInKit(<OrdersBoardEmptyState data={view(actionType)} actionsHandler={emptyStateActionsHandler} />)

let events: ReturnType<typeof recordEvents>

beforeEach(() => {
  goTo.mockClear()
  events = recordEvents()
  forgetAccount()
  atoms.set(sessionDataAtom, generateSessionData())
})

test.each([
  ['specialties', [['profileScreen'], ['specialtiesViewScreen']]],
  ['support', [['supportChat']]],
  ['open_map_2r', [['ordersMapScreen', {zoomToDoubleR: true}]]],
  ['set_schedule', [['portalHost', {name: 'ZelkoStandardTimeSlotsModal'}]]],
  ['zoom', []],
])('the button for %p is reported and leads to %j', (actionType, routes) => {
  showOnBoard(actionType)
  fireEvent.click(screen.getByText('Дальше'))

  const common = {
    text: 'Пусто',
    button: 'Дальше',
    board_type: 'new',
    board_notification_type: 'empty_state_NEW',
  }
  expect(events.paramsOf('BoardNotificationShow')).toMatchObject([{...common, board_search_orders_found: 0}])
  expect(events.paramsOf('BoardNotificationClick')).toMatchObject([common])
  expect(goTo.mock.calls).toEqual(routes)
})

test('an unknown action has no button, but an unknown picture has a stand-in', () => {
  showOnBoard('fly')
  expect(screen.queryByText('Дальше')).toBeNull()
  expect(screen.queryByTestId('empty_state_picture')).not.toBeNull()
})

test("on the map it has neither picture nor button, and is reported in the map's session", () => {
  renderInKit(<OrdersBoardEmptyState data={view()} hideImage boardType="map" />)
  expect(screen.queryByText('Дальше')).toBeNull()
  expect(screen.queryByTestId('empty_state_picture')).toBeNull()
  expect(events.paramsOf('BoardNotificationShow')).toMatchObject([
    {board_type: 'map', button: '', board_search_id: atoms.get(mapSessionDataAtom).sessionId},
  ])
})

test('mounted before a session, it is never reported as shown', () => {
  forgetAccount()
  showOnBoard()
  act(() => atoms.set(sessionDataAtom, generateSessionData()))
  expect(events.names()).toEqual([])
})
