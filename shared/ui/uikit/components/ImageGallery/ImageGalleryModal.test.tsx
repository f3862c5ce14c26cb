/*
 * Opens the gallery through a configured store, finds the photo by its counter, then goes back
 * twice. The first step back must close the gallery and stop there; the second must reach the
 * handler that was there before. An address outside the album opens the first photo, and an empty
 * album still counts as one.
 */
import {configureStore} from '@reduxjs/toolkit'
import {act, screen} from '@testing-library/react'
import {chatReducer, openImageGallery} from '@vandro/ke-common/store/imageGallery'
import {Provider} from 'react-redux'
import {back} from '~/platform/back'
import {backHand} from '~/platform/back/index.web'
import {renderInKit} from '../../testing/renderInKit'
import {ImageGalleryModal} from './ImageGalleryModal'

const ALBUM = [{url: 'a.jpg'}, {url: 'b.jpg'}, {url: 'c.jpg'}]

test.each([
  ['b.jpg', ALBUM, '2 из 3'],
  ['x.jpg', ALBUM, '1 из 3'],
  ['x.jpg', [], '1 из 1'],
])(
  'a tap on %s among %j opens "%s", and the back button closes only the gallery',
  async (url, album, counter) => {
    const store = configureStore({reducer: {chat: chatReducer}})
    const navigateBack = jest.fn(() => true)
    // Subscribed before the gallery opens, so a call to it shows that a step back went past the
    // gallery's own handler.
    back.subscribe(navigateBack)
    renderInKit(
      <Provider store={store}>
        <ImageGalleryModal />
      </Provider>,
    )

    act(() => void store.dispatch(openImageGallery(url, album)))
    await screen.findByText(counter)

    act(backHand.back)
    expect(screen.queryByText(counter)).toBeNull()
    expect(navigateBack).not.toHaveBeenCalled()
    act(backHand.back)
    expect(navigateBack).toHaveBeenCalledTimes(1)
  },
  40_000,
)
