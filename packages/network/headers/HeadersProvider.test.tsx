/*
 * Checks how values travel from the provider's setters to the getters that requests read. Those
 * getters belong to a module and outlive a single test.
 */
import {act, render, renderHook} from '@testing-library/react'
import {APP_VER} from '@vandro/ke-common/release/versions'
import type {PropsWithChildren} from 'react'
import {CommonApiHeaders} from './CommonApiHeaders'
import {getCommonRequestHeaders, getHeaders, setCommonRequestHeadersGetter} from './commonHeaders'
import {HeadersProvider, useHeadersSelector} from './HeadersProvider'

const wrapper = ({children}: PropsWithChildren) => (
  <HeadersProvider>
    <CommonApiHeaders>{children}</CommonApiHeaders>
  </HeadersProvider>
)

test('the headers of the start-up stay until the provider holds a value', () => {
  setCommonRequestHeadersGetter(() => ({'x-warp-ui-app': 'from the start'}))
  // Nothing sets a value here, so the provider's effect returns before it replaces the getter.
  render(<HeadersProvider />)

  expect(getCommonRequestHeaders()).toEqual({'x-warp-ui-app': 'from the start'})
})

test('the user goes with every request, forced variants only to the gateway, an empty value nowhere', () => {
  // The spread builds a new object at each call. The context keeps the last one for the same value
  // and selector, without which React would draw without end.
  const {result} = renderHook(() => useHeadersSelector(headers => ({...headers})), {wrapper})
  act(() => {
    result.current.setUid('7')
    result.current.setAbCases('board:b')
    // The empty text is held in the state, but headersOf leaves it out.
    result.current.setLocation('')
  })

  const common = {'x-warp-ui-app': 'RNMOBKE', 'x-warp-ui-ver': APP_VER, 'x-warp-uid': '7'}
  expect(getHeaders()()).toEqual(common)
  expect(getCommonRequestHeaders()).toEqual({...common, 'x-ab-force-variants': 'board:b'})
  expect(result.current.uid).toBe('7')
})

test('a reader is not drawn again for a value that it does not select', () => {
  // The mock counts draws. Name, version and uid all change the context's value, while setUid
  // stays the same function.
  const useSetUid = jest.fn(() => useHeadersSelector(headers => headers.setUid))
  const {result} = renderHook(useSetUid, {wrapper})
  act(() => result.current('7'))

  expect(useSetUid).toHaveBeenCalledTimes(1)
})

test('a reader needs the provider', () => {
  expect(() => renderHook(() => useHeadersSelector(headers => headers.uid))).toThrow(
    'HeadersContext is not initialized',
  )
})
