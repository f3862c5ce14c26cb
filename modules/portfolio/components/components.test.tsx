/*
 * Checks the stepping buttons, the two navigation cards and the list of documents. The button
 * cases call the config function directly, while the others render a component and look at its
 * text, its test ids or what it passed to a mocked callback.
 */
import {fireEvent, screen} from '@testing-library/react'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {fakeAlbum, fakePhoto} from '../testing/fakePortfolio'
import {getButtonsConfig} from './getButtonsConfig'
import {AlbumNavigationBlock, PhotoNavigationBlock} from './navigationBlocks'
import {PortfolioPhotoList} from './PortfolioPhotoList'

/**
 * The ids run from 0, so a photo's id is also its position in the list.
 */
const photosOf = (count: number) => Array.from({length: count}, (_, id) => fakePhoto({id}))

test.each([
  [0, 0, []],
  [1, 0, ['Сохранить: save']],
  [3, 0, ['Далее: next']],
  [3, 1, ['Назад: previous', 'Далее: next']],
  [3, 2, ['Назад: previous', 'Готово: save']],
])('the buttons for %i photos at position %i', (count, photoIndex, expected) => {
  const [save, next, previous] = [jest.fn(), jest.fn(), jest.fn()]
  // Maps each mock back to a name, so that a case states a button's text and its handler in one
  // string.
  const steps = new Map<unknown, string>([
    [save, 'save'],
    [next, 'next'],
    [previous, 'previous'],
  ])
  const buttons = getButtonsConfig({
    photos: photosOf(count),
    photoIndex,
    onPressSaveButton: save,
    goToNextPhoto: next,
    goToPreviousPhoto: previous,
  })
  expect(buttons.map(({text, onPress}) => `${text}: ${steps.get(onPress)}`)).toEqual(expected)
})

test.each([
  ['without albums tells what they are for', [], /^АльбомыГруппируйте.*нужно\.$/],
  ['lists the albums', [fakeAlbum()], /^Альбомы1Кухни0 фотоСмотреть все$/],
])('the card of albums %s', (_, albums, words) => {
  // The text is joined without spaces: "Альбомы1Кухни0 фото" is the title, the count of albums,
  // the album's name and its own size.
  const {container} = renderInKit(<AlbumNavigationBlock albums={albums} onNavigatePress={jest.fn()} />)
  expect(container.textContent).toMatch(words)
})

test('the card of photos counts all of them and shows six', () => {
  const {container} = renderInKit(
    <PhotoNavigationBlock photos={photosOf(8)} onSelectPhoto={jest.fn()} onNavigatePress={jest.fn()} />,
  )
  expect(container.textContent).toBe('Все фото8Смотреть все')
  expect(screen.getAllByTestId('strip_photo')).toHaveLength(6)
})

test('a document opens only to be looked at, and is deleted only when the editor hands back no photo', () => {
  const [goToEditPage, onSubmitDelete, closeEditor] = [jest.fn(), jest.fn(), jest.fn()]
  const documents = photosOf(3)
  renderInKit(<PortfolioPhotoList {...{documents, goToEditPage, onSubmitDelete}} />)
  fireEvent.click(screen.getByTestId('PhotoPreview_2'))
  // The editor itself isn't rendered; the test takes the parameters it would get and calls
  // `onSubmit` in its place.
  const [params] = goToEditPage.mock.lastCall
  expect(params).toMatchObject({photos: [{id: 2}], editEnabled: false})

  // The photo is still in the list, so nothing may be deleted. The empty list after it means
  // deletion, here of id 2.
  params.onSubmit(params.photos, false, closeEditor)
  expect(onSubmitDelete).not.toHaveBeenCalled()
  params.onSubmit([], false, closeEditor)
  expect(onSubmitDelete).toHaveBeenCalledWith(2, closeEditor)
})
