/*
 * Leads the browser's update client through loads of the page. What is set by hand must outlive a
 * load, while the module itself is required afresh and reads it again. The last test uses the
 * imported module instead, because the change must reach the hook through the same instance.
 */
import {act, renderHook} from '@testing-library/react'
import {updates as thisLoad, updatesHand} from './index.web'
import {useUpdates} from './useUpdates'

const mandatory = {id: 'new-script', isMandatory: true, releaseId: 7}

/** The page as it is after a load: what a person set on the phone is still there, and nothing else. */
function load() {
  // Drops the loaded modules, so the next require makes the launch and the state anew. Storage
  // isn't touched.
  jest.resetModules()
  const {updates, updatesHand}: typeof import('./index.web') = require('./index.web')
  return {updates, hand: updatesHand}
}

afterEach(() => sessionStorage.clear())

test('with nothing to find, the first check is finished at once', () => {
  const {updates} = load()
  expect(updates.state()).toMatchObject({isChecking: false, lastCheck: expect.any(Date)})
})

test('an update is found, downloaded and runs after the next load', async () => {
  load().hand.updates({available: mandatory})
  const {updates} = load()
  // With an update on offer, no check counts as finished beforehand.
  expect(updates.state().lastCheck).toBeUndefined()
  await expect(updates.check()).resolves.toBe('available')
  // Not awaited yet: fetch runs as far as its timer within this call, so the next line can see the
  // download under way.
  const download = updates.fetch()
  expect(updates.state()).toMatchObject({isDownloading: true, available: mandatory})
  await expect(download).resolves.toEqual({isNew: true})
  expect(updates.state()).toMatchObject({isDownloading: false, isPending: true, downloaded: mandatory})
  // The launch was read when this module loaded, before the download had stored the next one.
  expect(updates.launch().isEmbedded).toBe(true)

  const next = load().updates
  expect(next.launch()).toMatchObject({updateId: mandatory.id, isEmbedded: false})
  // The offer is still stored, but its id is now that of the running update.
  await expect(next.check()).resolves.toBe('none')
})

test('a failed download is told by the call and by the state that components read', async () => {
  updatesHand.updates({available: mandatory, downloadError: 'no space'})
  const {result} = renderHook(useUpdates)
  await act(() => expect(thisLoad.fetch()).rejects.toThrow('no space'))
  expect(result.current).toMatchObject({isPending: false, downloadError: {message: 'no space'}})
})
