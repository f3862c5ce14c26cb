import {act, fireEvent, screen} from '@testing-library/react'
import {useState} from 'react'
import {Text} from 'react-native'
import type {AdditionalAction} from '~/entities/order'
import {renderOnCard} from '../testing/renderOnCard'
import {useActionsMenu} from './useActionsMenu'

const actionsWith = (keFormType: string) => [
  {title: 'Позвонить', action: {type: 'call'}},
  {title: 'Пожаловаться', action: {type: 'keForm', keFormType, refId: '7'}},
]

test('the menu lists only forms, and after a reload opens the one that the server names now', () => {
  let reload: (actions: AdditionalAction[]) => void
  function Menu() {
    const [actions, setActions] = useState<AdditionalAction[]>(actionsWith('OLD'))
    reload = setActions
    return useActionsMenu('7', actions).items.map(({id, title, onPress}) => (
      <Text key={id} onPress={onPress}>
        {title}
      </Text>
    ))
  }
  const {openForm} = renderOnCard(<Menu />)
  expect(document.body.textContent).toBe('Пожаловаться')

  act(() => reload(actionsWith('NEW')))
  fireEvent.click(screen.getByText('Пожаловаться'))
  expect(openForm()).toMatchObject({type: 'NEW', refId: '7', fromPage: 'orderDetailsScreen'})
})
