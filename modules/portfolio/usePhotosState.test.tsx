/*
 * Checks that the hook keeps photos and their loading states in step when they are changed by
 * position, by id or as a whole list. Every change runs inside act, so the result read afterwards
 * is the settled one.
 */
import {act, renderHook} from '@testing-library/react'
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import {fakePhoto} from './testing/fakePortfolio'
import {usePhotosState} from './usePhotosState'

const photosWith = (...ids: number[]) => ids.map(id => fakePhoto({id}))

test('a removal leaves the other states, and a result still finds its photo', () => {
  const {result} = renderHook(() => usePhotosState(photosWith(-1, -2, -3)))
  act(() => result.current.setLoadingStates([LoadingState.SUCCESS, LoadingState.ERROR, LoadingState.LOADING]))
  act(() => result.current.removePhoto(-2))
  expect(result.current).toMatchObject({loadingStates: ['success', 'loading'], isLoading: true})

  // After the removal this photo has moved from position 2 to 1, yet its id still finds it. The
  // change also replaces that id with 70.
  act(() => result.current.updatePhoto(-3, {photo: fakePhoto({id: 70}), state: LoadingState.SUCCESS}))
  // The photo is gone, so its position is -1, which matches no item, and both lists keep their
  // contents.
  act(() => result.current.updatePhoto(-2, {state: LoadingState.ERROR}))
  expect(result.current).toMatchObject({
    photos: photosWith(-1, 70),
    loadingStates: ['success', 'success'],
    isLoading: false,
  })
})

test('states start over only when the number of photos changes', () => {
  const {result} = renderHook(() => usePhotosState(photosWith(1, 2)))
  act(() => result.current.setLoadingState(1, LoadingState.LOADING))
  // Two photos replace two, so the states stay at their positions although the ids are different.
  act(() => result.current.setPhotos(photosWith(3, 4)))
  expect(result.current.loadingStates).toEqual(['unknown', 'loading'])

  act(() => result.current.setPhotos(photosWith(1, 2, 3)))
  expect(result.current.loadingStates).toEqual(['unknown', 'unknown', 'unknown'])
})
