/*
 * Checks who gets a press of the back button: windows first, then subscribers from the last to the
 * first, and if nobody handles it the app goes to the background. Subscribers and app state are
 * shared by the tests, so each one ends its subscriptions, and the first brings the app back in
 * front.
 */
import {render} from '@testing-library/react'
import {Modal, Text} from 'react-native'
import {alert} from '../alert/index.web'
import {appState, appStateHand} from '../appState/index.web'
import {back, backHand} from './index.web'

test('the last subscriber is asked first, and a handled press goes no further', () => {
  const asked: string[] = []
  const subscribe = (name: string, handled: boolean) =>
    back.subscribe(() => {
      asked.push(name)
      return handled
    })
  const ends = [subscribe('navigator', true), subscribe('screen', true), subscribe('sheet', false)]

  backHand.back()
  expect(asked).toEqual(['sheet', 'screen'])

  // With "screen" gone, the press passes "sheet", which doesn't handle it, and reaches
  // "navigator".
  ends[1]?.()
  backHand.back()
  expect(asked).toEqual(['sheet', 'screen', 'sheet', 'navigator'])
  expect(appState.current()).toBe('active')

  for (const end of ends) end()
  backHand.back()
  expect(appState.current()).toBe('background')
  appStateHand.state('active')
})

test('windows over the app take the press before its subscribers, the top one first', () => {
  const closeModal = jest.fn()
  const underneath = jest.fn(() => true)
  const {unmount} = render(
    <Modal onRequestClose={closeModal}>
      <Text>Фото</Text>
    </Modal>,
  )
  const end = back.subscribe(underneath)
  alert.show({title: 'Удалить фото?', cancelable: true})

  // The alert was opened over the modal, so it takes the first press and leaves the second to the
  // modal.
  backHand.back()
  expect(closeModal).not.toHaveBeenCalled()
  backHand.back()
  expect(closeModal).toHaveBeenCalledTimes(1)
  expect(underneath).not.toHaveBeenCalled()

  unmount()
  backHand.back()
  expect(underneath).toHaveBeenCalledTimes(1)
  end()
})
