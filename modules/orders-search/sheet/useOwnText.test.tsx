/*
 * Plays an owner that answers late: three letters are typed before the second one's echo comes.
 */
import {act, renderHook} from '@testing-library/react'
import {noop} from '@vandro/utils'
import {useOwnText} from './useOwnText'

test("a late echo wipes no letters, and the owner's own text replaces them", () => {
  const {result, rerender} = renderHook(value => useOwnText(value, noop), {initialProps: ''})
  for (const text of ['п', 'пл', 'пли']) act(() => result.current[1](text))
  rerender('пл')
  expect(result.current[0]).toBe('пли')

  // Only 'пли' is still awaited, so this counts as the owner's.
  rerender('Плиточник')
  expect(result.current[0]).toBe('Плиточник')
})
