import {configureStore} from '@reduxjs/toolkit'
import {fireEvent, screen} from '@testing-library/react'
import {Provider} from 'react-redux'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {fakeAlbum} from '../testing/fakePortfolio'
import {ChangeAlbumRelationsBottomMenu} from './ChangeAlbumRelationsBottomMenu'

test('a tick stays when the albums are reloaded under the open menu', () => {
  const onSubmit = jest.fn()
  const menuOf = (name: string) => (
    <Provider store={configureStore({reducer: () => ({})})}>
      <ChangeAlbumRelationsBottomMenu
        isVisible
        albums={[fakeAlbum({id: '4', name})]}
        photoId={7}
        isCreatingAlbumAvailable
        onSubmit={onSubmit}
        onCreateNewAlbumPress={jest.fn()}
      />
    </Provider>
  )
  const {rerender} = renderInKit(menuOf('Кухни'))
  fireEvent.click(screen.getByText('Кухни'))
  rerender(menuOf('Ванные'))
  expect(screen.queryByTestId('album_ticked')).not.toBeNull()

  fireEvent.click(screen.getByText('Создать новый альбом'))
  expect(onSubmit).toHaveBeenCalledWith(['4'])
})
