/*
 * Checks which messages UpdateButtons reports, and in what order, when the check for updates
 * rejects.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {updates} from '~/platform/updates'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {UpdateButtons} from './UpdateButtons'

test('a check that finds no network says that it has failed', async () => {
  jest.spyOn(updates, 'check').mockRejectedValue(new Error('Network request failed'))
  const onMessage = jest.fn()
  renderInKit(<UpdateButtons onMessage={onMessage} />)
  await act(async () => fireEvent.click(screen.getByText('Проверить наличие обновлений')))
  // The empty text comes first because it is sent before the step starts. The rejection then
  // becomes the failure text.
  expect(onMessage.mock.calls).toEqual([[''], ['Что-то пошло не так. Повторите попытку позднее']])
})
