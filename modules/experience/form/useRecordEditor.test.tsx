/*
 * Tests the guards of `useRecordEditor` against presses that come too late or twice. The hook runs
 * without any interface, the service calls are replaced by spies, and the order of save, question
 * and deletion is set by hand.
 */
import {act, renderHook} from '@testing-library/react'
import {createManageablePromise} from '@vandro/utils'
import {alert} from '~/platform/alert'
import {ProfileOioService} from '../records/ProfileOioService'
import {toEditableRecord} from '../records/recordRules'
import {fakeRecord, fakeSection} from '../testing/fakeRecords'
import {useRecordEditor} from './useRecordEditor'

// The hook asks for a dispatch while rendering, and no store provider is set up here.
jest.mock('@vandro/ke-common/store/hooks', () => ({useAppDispatch: () => jest.fn()}))

function setUp() {
  const record = toEditableRecord(fakeSection(), fakeRecord(1, 'confirmed'))
  const save = jest.spyOn(ProfileOioService, 'saveOioRecord').mockResolvedValue({})
  const onDone = jest.fn()
  const {result} = renderHook(() => useRecordEditor(record, onDone))
  return {save, onDone, editor: result, submit: () => act(async () => result.current.submit())}
}

afterEach(() => jest.restoreAllMocks())

test('a press after a successful save, while the editor slides away, sends nothing', async () => {
  const {save, onDone, submit} = setUp()
  await submit()
  await submit()
  expect(save).toHaveBeenCalledTimes(1)
  expect(onDone).toHaveBeenCalledTimes(1)
})

/**
 * Opens the question and hands back the press that confirms it, so that a test can let a save end
 * in between. The confirming button is taken to be the last one.
 */
function askToDelete(editor: ReturnType<typeof setUp>['editor']) {
  const ask = jest.spyOn(alert, 'show').mockReturnValue()
  editor.current.showDeleteConfirmation()
  return () => act(async () => ask.mock.calls[0]?.[0].buttons?.at(-1)?.onPress?.())
}

test('a deletion that is confirmed after a slow save has ended behind the question is sent, once', async () => {
  const {editor, submit} = setUp()
  const remove = jest.spyOn(ProfileOioService, 'deleteOioRecord').mockResolvedValue({})
  const confirm = askToDelete(editor)
  await submit()
  await confirm()
  await confirm()
  expect(remove.mock.calls).toEqual([[1]])
})

test('a press while the record is being deleted sends nothing, also afterwards', async () => {
  const {save, editor, submit} = setUp()
  // Stays pending until `res` is called, so the submit below falls into the middle of the
  // deletion.
  const deletion = createManageablePromise<object>()
  jest.spyOn(ProfileOioService, 'deleteOioRecord').mockReturnValue(deletion.promise)
  await askToDelete(editor)()
  await submit()
  await act(async () => deletion.res({}))
  expect(save).not.toHaveBeenCalled()
})
