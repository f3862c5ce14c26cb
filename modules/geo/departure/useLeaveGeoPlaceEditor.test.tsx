/*
 * Checks that places whose save has failed are offered for saving again by an editor that has them
 * in view. The gateway answers with Moscow as the saved choice, the hook loads it, and only then
 * is a failing save added under `DEPARTURE`. Both sources meet in the hook, whose result the test
 * reads.
 */
import {QueryClientProvider} from '@tanstack/react-query'
import {act, renderHook, waitFor} from '@testing-library/react'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {noop} from '@vandro/utils'
import {fakeGateway, noNetwork} from '~/entities/payment/testing/renderOffer'
import {DEPARTURE} from './geoPlaceQueries'
import {useLeaveGeoPlaceEditor} from './useLeaveGeoPlaceEditor'

const MOSCOW = {_id: '1', id: '1', name: 'Москва', typ: 'CITY', geoCity: {_id: '1'}}
const MYTISHCHI = {id: '2', name: 'Мытищи', typ: 'CITY'}

afterEach(() => {
  forgetAccount()
  queryCache.clear()
})

test.each([
  ['a chosen place', [MYTISHCHI]],
  ['the whole city', [MOSCOW]],
])('%s whose save has failed can be saved from the next editor, as it stands there', async (_, places) => {
  fakeGateway({
    KeProfileGeoEditorSelectedGeoPlaces: () => ({
      me: {
        profile: {
          prepGeoCityCode: '1',
          geoForGeoEditor: {selectedLeaveGeoplaces: [MOSCOW], homeDistrictGeoplaces: []},
        },
      },
    }),
    KeProfileGeoEditorSimilarGeoplacesByIds: () => ({similarGeoplacesByIds: []}),
  })
  const {result} = renderHook(useLeaveGeoPlaceEditor, {
    wrapper: ({children}) => <QueryClientProvider client={queryCache}>{children}</QueryClientProvider>,
  })
  // Reset is available only with a selected place or the whole city, so this waits for the loaded
  // answer to arrive.
  await waitFor(() => expect(result.current.isResetButtonDisabled).toBe(false))
  expect(result.current.isSaveButtonDisabled).toBe(true)

  // `reload` returns a promise that never settles, so no fresh answer can replace the failed save
  // before the check. The rejection itself is swallowed by `catch`.
  await act(() =>
    savesOf(DEPARTURE)
      .add(noNetwork, {value: places, reload: () => new Promise(noop)})
      .catch(noop),
  )
  expect(result.current).toMatchObject({isSaveButtonDisabled: false, placesToSave: places})
})
