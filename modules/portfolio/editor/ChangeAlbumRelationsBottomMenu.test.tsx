/*
 * Checks how the album menu joins the user's presses with the albums it is given, by rendering it
 * twice with different data.
 */
import {configureStore} from '@reduxjs/toolkit'
import {fireEvent, screen} from '@testing-library/react'
import {Provider} from 'react-redux'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {fakeAlbum} from '../testing/fakePortfolio'
import {ChangeAlbumRelationsBottomMenu} from './ChangeAlbumRelationsBottomMenu'

test('a tick stays when the albums are reloaded under the open menu, and what they bring is ticked too', () => {
  const onSubmit = jest.fn()
  const menuOf = (name: string, pfileIds: number[] = []) => (
    <Provider store={configureStore({reducer: () => ({})})}>
      <ChangeAlbumRelationsBottomMenu
        isVisible
        albums={[fakeAlbum({id: '4', name}), fakeAlbum({id: '5', name: 'Полы', pfileIds})]}
        photoId={7}
        isCreatingAlbumAvailable
        onSubmit={onSubmit}
        onCreateNewAlbumPress={jest.fn()}
      />
    </Provider>
  )
  const {rerender} = renderInKit(menuOf('Кухни'))
  fireEvent.click(screen.getByText('Кухни'))
  // Stands for a reload: album 4 has a new name, and album 5 now holds photo 7.
  rerender(menuOf('Ванные', [7]))
  // Album 4 is ticked by the earlier press, album 5 by its `pfileIds`.
  expect(screen.getAllByTestId('album_ticked')).toHaveLength(2)

  // Submits at once, before the timer that starts the creation.
  fireEvent.click(screen.getByText('Создать новый альбом'))
  expect(onSubmit).toHaveBeenCalledWith(['4', '5'])
})
