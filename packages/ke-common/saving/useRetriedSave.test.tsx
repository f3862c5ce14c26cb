import {act, renderHook} from '@testing-library/react'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {ApiV2Error} from '@vandro/network/mobileApi/apiErrors'
import {createManageablePromise} from '@vandro/utils'
import {alert} from '~/platform/alert'
import {REFUSED} from './savesOf'
import {useRetriedSave} from './useRetriedSave'
import {useSentValue} from './useSentValue'

jest.mock('@vandro/ke-common/store/hooks', () => ({
  useAppDispatch: () => (thunk: (...api: unknown[]) => unknown) =>
    thunk(jest.fn(), () => ({shutters: {lastRetryError: 0}})),
}))

const offer = jest.spyOn(alert, 'show').mockReturnValue()

beforeEach(() => jest.clearAllMocks())

/** A form that is closed while what was typed in it is being saved. */
function closeWhileSaving(subject?: string) {
  const save = jest.fn((_text: string) => Promise.resolve())
  const form = renderHook(() => useRetriedSave(save, subject))
  const [press] = form.result.current
  let fail = () => {}
  save.mockReturnValueOnce(new Promise((_res, rej) => (fail = () => rej(new Error('No answer')))))
  act(() => press('От 2000 ₽'))
  form.unmount()
  return {save, fail: () => act(async () => fail())}
}

test('what was typed in a closed form can be sent again after a failure, but not for the next account', async () => {
  const {save, fail} = closeWhileSaving()
  await fail()
  const retry = offer.mock.calls[0]?.[0].buttons?.at(-1)?.onPress
  await act(async () => retry?.())
  expect(save.mock.calls).toEqual([['От 2000 ₽'], ['От 2000 ₽']])

  forgetAccount()
  await act(async () => retry?.())
  expect(save).toHaveBeenCalledTimes(2)
})

test('a refused save is offered again with the reason of the server', async () => {
  const refusal = new ApiV2Error({id: 1, detail: 'Больше адресов добавить нельзя'})
  const form = renderHook(() => useRetriedSave(() => Promise.reject(refusal), undefined))
  await act(async () => form.result.current[0]())
  expect(offer.mock.calls[0]?.[0]).toMatchObject({
    title: 'Не удалось сохранить изменения',
    message: 'Больше адресов добавить нельзя',
  })
})

test('a failed save is not offered again once the same has been saved anew, nor after a log-out', async () => {
  const older = closeWhileSaving('address')
  const newer = closeWhileSaving('address')
  const other = closeWhileSaving('price')
  await older.fail()
  expect(offer).not.toHaveBeenCalled()
  await newer.fail()
  expect(offer).toHaveBeenCalledTimes(1)

  forgetAccount()
  await other.fail()
  expect(offer).toHaveBeenCalledTimes(1)
})

test('a form begins with what another has sent, until that has been loaded again or, if refused, sent anew', async () => {
  const loaded = createManageablePromise<void>()
  const save = jest.fn(async (_text: string): Promise<unknown> => undefined)
  const form = renderHook(() => useRetriedSave(save, 'about me', {reload: () => loaded.promise}))
  const next = renderHook(() => useSentValue<string>('about me'))
  const press = (text: string) => act(async () => form.result.current[0](text))

  await press('Опыт 5 лет')
  expect(next.result.current).toBe('Опыт 5 лет')
  await act(async () => loaded.res())
  expect(next.result.current).toBeUndefined()

  save.mockResolvedValueOnce(REFUSED)
  await press('Звоните: 8 999…')
  expect(next.result.current).toBe('Звоните: 8 999…')
  await press('Пишите в чат')
  expect(next.result.current).toBeUndefined()

  save.mockResolvedValueOnce(REFUSED)
  await press('Звоните')
  act(forgetAccount)
  expect(next.result.current).toBeUndefined()
})
