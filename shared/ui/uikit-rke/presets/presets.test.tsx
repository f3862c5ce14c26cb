/*
 * Renders the presets into a DOM and checks the choices they make between competing props, along
 * with what their presses report. Each test mounts its own preset, and looks for it by test ID,
 * label or visible text.
 */
import {fireEvent, screen} from '@testing-library/react'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {
  EducationItemPreset,
  ExactGeoPointItemPreset,
  PaymentItemPreset,
  ServiceItemPreset,
  TextItemPreset,
  WideAlbumListItemPreset,
} from '.'

// The first text is exactly as long as its limit, so it starts open. The longer one arrives in the
// same mounted component and therefore stays open too.
test('a text collapses only beyond its limit, opens for good, and is judged by its first length', () => {
  const {rerender} = renderInKit(<TextItemPreset text="12345" collapseAfter={5} />)
  rerender(<TextItemPreset text="123456" collapseAfter={5} />)
  expect(screen.getByTestId('text_item_preset').textContent).toBe('123456')

  const text = 'Учу жизни, после курса'
  // The new key mounts a fresh component, which judges its length again: 22 characters against 13.
  rerender(<TextItemPreset key="new" text={text} collapseAfter={13} />)
  expect(screen.getByTestId('text_item_preset').textContent).toBe('Учу жизни…Смотреть всё')
  fireEvent.click(screen.getByText('Смотреть всё'))
  expect(screen.getByTestId('text_item_preset').textContent).toBe(text)
})

// The order of the list is the proof: had the first click reached the row as well, "row" would
// appear twice.
test('the more-actions button of an address does not press its row', () => {
  const pressed: string[] = []
  renderInKit(
    <ExactGeoPointItemPreset
      title="Лесная, 5"
      onPress={() => pressed.push('row')}
      manyActionsPress={() => pressed.push('more')}
    />,
  )
  fireEvent.click(screen.getByLabelText('Действия'))
  fireEvent.click(screen.getByText('Лесная, 5'))
  expect(pressed).toEqual(['more', 'row'])
})

// The pattern matches the test ID of every drawing, so a second badge would lengthen the list and
// fail the test.
test('a record that is both hidden and on review shows only that it is on review', () => {
  renderInKit(<EducationItemPreset title="Диплом" showImage isOnReview invisibleToUsers />)
  expect(screen.getAllByTestId(/^drawing_/).map(drawing => drawing.dataset.testid)).toEqual([
    'drawing_onReview',
  ])
})

test('a blocked service hides its price', () => {
  renderInKit(<ServiceItemPreset title="Химия" price="900 ₽" isBlocked />)
  expect(screen.getByTestId('service_item_preset').textContent).toBe('Химия')
})

// Both styles apply to one text: the income colour overrides the grey of a refusal but leaves its
// line.
test('a refusal that gave money back is green and struck through', () => {
  renderInKit(<PaymentItemPreset type="refusal" title="Отказ" money={300} currency="₽" needArithmeticSign />)
  expect(getComputedStyle(screen.getByText('+300 ₽'))).toMatchObject({
    color: 'rgb(27, 181, 119)',
    textDecoration: 'line-through',
  })
})

// Each call carries the position and whether the card had the overlay, which is how the owner
// tells one album from the full list.
test('only the last album leads to all of them', () => {
  const onAlbumPress = jest.fn()
  const albums = ['Кухни', 'Ванные'].map(title => ({title, previewUrl: `/${title}.png`}))
  renderInKit(
    <WideAlbumListItemPreset albums={albums} enableOverlayOnLastAlbum onAlbumPress={onAlbumPress} />,
  )
  fireEvent.click(screen.getByText('Кухни'))
  fireEvent.click(screen.getByText('Все альбомы'))
  expect(onAlbumPress.mock.calls).toEqual([
    [0, false],
    [1, true],
  ])
})
