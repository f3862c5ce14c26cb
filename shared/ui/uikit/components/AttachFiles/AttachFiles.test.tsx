import {act, fireEvent, screen} from '@testing-library/react'
import {type ImageProps, Text} from 'react-native'
import {picture} from '~/platform/picture'
import {renderInKit} from '../../testing/renderInKit'
import {AttachFiles} from './AttachFiles'

const SourceAsText = ({source, testID}: ImageProps) => <Text testID={testID}>{JSON.stringify(source)}</Text>

test('only a fetched picture that is still the wanted one replaces the preview', async () => {
  const answers = new Map<string, (isFetched: boolean) => void>()
  jest.spyOn(picture, 'prefetch').mockImplementation(uri => new Promise(resolve => answers.set(uri, resolve)))
  const answer = (uri: string, isFetched: boolean) => act(async () => answers.get(uri)?.(isFetched))
  const shown = () => JSON.parse(screen.getByTestId('uiAttachFilesPreview').textContent).uri
  const tile = (imgOriginal: string) => (
    <AttachFiles
      type="preview"
      imgPreview={{uri: 'small'}}
      imgOriginal={imgOriginal}
      ImageRenderer={SourceAsText}
    />
  )

  const {rerender} = renderInKit(tile('slow'))
  rerender(tile('missing'))
  await answer('missing', false)
  expect(shown()).toBe('small')

  rerender(tile('wanted'))
  await answer('wanted', true)
  await answer('slow', true)
  expect(shown()).toBe('wanted')
})

test('a tap on the close button is no tap on the tile', () => {
  const taps: string[] = []
  renderInKit(
    <AttachFiles
      type="error"
      hasCloseButton
      onPress={() => taps.push('tile')}
      onClose={() => taps.push('close')}
    />,
  )
  fireEvent.click(screen.getByLabelText('Убрать'))
  fireEvent.click(screen.getByText('Ошибка загрузки'))
  expect(taps).toEqual(['close', 'tile'])
})
