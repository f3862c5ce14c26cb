/*
 * Answers size requests by hand and out of order, to see which answers `useImageSize` keeps.
 */
import {act, renderHook} from '@testing-library/react'
import {picture} from '~/platform/picture'
import {useImageSize} from './useImageSize'

test("the late size of an earlier picture doesn't replace that of the present one, nor does a failure", async () => {
  // Holds each request's settlers by its uri, so that the test decides when it ends.
  const asked = new Map<string, {resolve(size: {width: number; height: number}): void; reject(): void}>()
  jest
    .spyOn(picture, 'getSize')
    .mockImplementation(uri => new Promise((resolve, reject) => asked.set(uri, {resolve, reject})))
  const {result, rerender} = renderHook(uri => useImageSize(uri), {initialProps: 'slow'})
  rerender('quick')
  expect(result.current.isLoaded).toBe(false)

  await act(async () => asked.get('quick')?.resolve({width: 300, height: 100}))
  // The rerender to `quick` has already run the cleanup for `slow`, so this answer is dropped.
  await act(async () => asked.get('slow')?.resolve({width: 1, height: 1}))
  rerender('missing')
  await act(async () => asked.get('missing')?.reject())

  expect(result.current).toEqual({size: {width: 300, height: 100}, isLoaded: true})
})
