/*
 * Renders a photo tile and the block of services and checks them through the DOM: the words that
 * the tile shows in a given loading state, the order of the chips, and which handler a press on
 * the cross reaches.
 */
import {fireEvent, screen, within} from '@testing-library/react'
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {MultistatePhotoPreview} from './MultistatePhotoPreview'
import {ServicesBlock} from './ServicesBlock'

// The whole text is compared, so a stray word fails the case. The no-break space is spelled out,
// since an ordinary one would not match.
test.each([
  [LoadingState.UNKNOWN, 2, '2 услуги'],
  [LoadingState.UNKNOWN, 0, 'Добавить услуги'],
  [LoadingState.LOADING, 2, ''],
  [LoadingState.ERROR, 2, 'Повторить загрузку'],
  [LoadingState.SUCCESS, 2, 'Фото добавлено в\u00a0анкету'],
])('a tile in the state %s with %i services says "%s"', (state, servicesCount, words) => {
  const {container} = renderInKit(
    <MultistatePhotoPreview
      source={{uri: 'a.jpg'}}
      state={state}
      servicesCount={servicesCount}
      onPress={jest.fn()}
    />,
  )
  expect(container.textContent).toBe(words)
})

test("short names come first, and a chip's cross removes its service without opening the choice", () => {
  const [onAdd, onRemove] = [jest.fn(), jest.fn()]
  // Two names have six letters each, and the one given later is expected first, so a tie doesn't
  // keep the given order.
  const services = [
    {id: 1, name: 'Покраска'},
    {id: 9, name: 'Ремонт'},
    {id: 3, name: 'Уборка'},
  ]
  renderInKit(<ServicesBlock services={services} onAddServicesPress={onAdd} onRemoveService={onRemove} />)
  const chips = screen.getAllByTestId('ServiceChip')
  expect(chips.map(chip => chip.textContent)).toEqual(['Уборка', 'Ремонт', 'Покраска'])

  // The second chip is the service with id 9. The click bubbles, so the empty list of onAdd calls
  // shows that the chip didn't take it as its own press.
  fireEvent.click(within(chips[1] as HTMLElement).getByTestId('ServiceChipRemove'))
  expect([onRemove.mock.calls, onAdd.mock.calls]).toEqual([[[9]], []])
})
