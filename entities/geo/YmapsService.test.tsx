/*
 * Covers the wait for the map kit, the life of a suggest session and the order of suggestions by
 * region. The service keeps its kit and timer in the module, so `init` here serves the whole file.
 */
import {createSortFunctionByRegion, YmapsService} from './YmapsService'

test('a request waits for the map kit, and the session ends a minute after the last one', async () => {
  jest.useFakeTimers()
  const resetSuggest = jest.fn()
  const early = YmapsService.getSuggestions('Твер')
  YmapsService.init({suggest: async title => [{title}], resetSuggest})
  expect(await early).toEqual([{value: 'Твер', displayName: ''}])

  await jest.advanceTimersByTimeAsync(30_000)
  // This request restarts the minute, so the reset comes at 90,000 ms and not at 60,000.
  await YmapsService.getSuggestions('Тверь')
  await jest.advanceTimersByTimeAsync(59_999)
  expect(resetSuggest).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(1)
  expect(resetSuggest).toHaveBeenCalledTimes(1)
})

test.each([
  ['МОСКВА', ['Арбат', 'Невский']],
  ['', ['Невский', 'Арбат']],
])('suggestions of the region %j come first', (region, order) => {
  const suggestions = [
    {value: 'Невский', displayName: 'Петербург'},
    {value: 'Арбат', displayName: 'Москва'},
  ]
  // Both sides are lowercased, so "МОСКВА" finds "Москва" in the second line of the suggestion.
  expect(suggestions.sort(createSortFunctionByRegion(region)).map(({value}) => value)).toEqual(order)
})
