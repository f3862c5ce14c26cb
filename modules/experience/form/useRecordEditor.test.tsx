import {act, renderHook} from '@testing-library/react'
import {alert} from '~/platform/alert'
import {ProfileOioService} from '../records/ProfileOioService'
import {toEditableRecord} from '../records/recordRules'
import {fakeRecord, fakeSection} from '../testing/fakeRecords'
import {useRecordEditor} from './useRecordEditor'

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

test('a deletion that is confirmed after a slow save has ended behind the question is sent, once', async () => {
  const {editor, submit} = setUp()
  const remove = jest.spyOn(ProfileOioService, 'deleteOioRecord').mockResolvedValue({})
  const ask = jest.spyOn(alert, 'show').mockReturnValue()
  editor.current.showDeleteConfirmation()
  const confirm = () => act(async () => ask.mock.calls[0]?.[0].buttons?.at(-1)?.onPress?.())
  await submit()
  await confirm()
  await confirm()
  expect(remove.mock.calls).toEqual([[1]])
})
