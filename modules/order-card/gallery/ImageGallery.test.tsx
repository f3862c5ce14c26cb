/*
 * Opens the viewer at index 1 of three photos, so the header must count from one and read "2 / 3",
 * then expects a press on the cross to call `onClose` once.
 */
import {fireEvent, screen} from '@testing-library/react'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {ImageGallery} from './ImageGallery'

test('the viewer opens at the given photo, and its cross asks to close it', () => {
  const onClose = jest.fn()
  const images = ['a', 'b', 'c'].map(name => ({url: `https://example.test/${name}.jpg`}))
  renderInKit(<ImageGallery images={images} index={1} title="Кухня" onClose={onClose} />)
  expect(screen.getByText('2 / 3')).toBeTruthy()

  fireEvent.click(screen.getByLabelText('Закрыть'))
  expect(onClose).toHaveBeenCalledTimes(1)
})
