/*
 * Runs the wrapped `fetchOio` against the real reducers, with the service call replaced by a spy,
 * and checks the store after a good load and then a failed one.
 */
import {configureStore} from '@reduxjs/toolkit'
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {logger} from '@vandro/ke-logger'
import {oioReducers} from './oioSlice'
import {fetchOio} from './oioThunks'
import {ProfileOioService} from './ProfileOioService'

const SCREEN = {title: 'Образование и опыт', sections: []}

/**
 * Gives each caller a fresh store. The returned spy lets a test change the answer between two
 * loads.
 */
function setUp() {
  const store = configureStore({reducer: {oio: oioReducers}})
  const server = jest.spyOn(ProfileOioService, 'getOiOScreen').mockResolvedValue(SCREEN)
  return {server, load: () => (store.dispatch as AppDispatch)(fetchOio()), state: () => store.getState().oio}
}

afterEach(() => jest.restoreAllMocks())

// The first load has to succeed, or there would be no earlier screen to keep.
test('a failed load is logged, rejects, and keeps the screen of the one before', async () => {
  const {server, load, state} = setUp()
  const log = jest.spyOn(logger, 'error').mockReturnValue()
  await load()
  expect(state()).toEqual({screen: SCREEN, screenLoadingState: 'success'})

  server.mockRejectedValue(new Error('Down'))
  await expect(load()).rejects.toThrow('Down')
  expect(state()).toEqual({screen: SCREEN, screenLoadingState: 'error'})
  expect(log).toHaveBeenCalledWith(expect.anything(), 'Oio. fetchOio error')
})
