/*
 * Renders the hook against a mocked request whose answer spells out the method and data it
 * received, so the returned address shows which request was sent.
 */
import {renderHook, waitFor} from '@testing-library/react'
import {usePPDocImage} from './usePPDocImage'

const mockAnswer = jest.fn(async (method: string, data: object) => ({
  data: {base64: `${method} ${JSON.stringify(data)}`},
}))
jest.mock('@vandro/network/mobileApi/fetchKeApiV2', () => ({
  // The arrow puts off reading `mockAnswer` until a request is made: jest hoists the mock above
  // the constant, which may not be initialised when the factory runs.
  fetchKeApiV2: (method: string, data: object) => mockAnswer(method, data),
}))

test.each([
  ['record', true, 'getPoioPpdocPreview {"poioId":"1","inBase64":true}'],
  ['document', false, 'getPpdocPreview {"ppdocId":"1","inBase64":true}'],
])('the picture by the id of a %s; a later id changes nothing', async (_, isRecordId, preview) => {
  const {result, rerender} = renderHook(id => usePPDocImage(id, isRecordId), {initialProps: '1'})
  expect(result.current).toBeNull()
  rerender('2')
  await waitFor(() => expect(result.current).toBe(preview))
})

test('a picture whose answer gets lost is asked for again', async () => {
  // Only the first call fails, so an address can come only from a second one.
  mockAnswer.mockRejectedValueOnce(new Error('Network request failed'))
  const {result} = renderHook(() => usePPDocImage('1'))
  await waitFor(() => expect(result.current).not.toBeNull())
})
