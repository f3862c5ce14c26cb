/*
 * Renders the menu's items as plain texts, so that the hook can be tested without the real menu.
 * It covers which actions become items and whether a press follows the latest data.
 */
import {fireEvent, screen} from '@testing-library/react'
import {useState} from 'react'
import {Text} from 'react-native'
import {renderOnCard} from '../testing/renderOnCard'
import {useActionsMenu} from './useActionsMenu'

/**
 * Only the second action is a form, so the call must not be listed.
 */
const actionsWith = (keFormType: string) => [
  {title: 'Позвонить', action: {type: 'call'}},
  {title: 'Пожаловаться', action: {type: 'keForm', keFormType, refId: '7'}},
]

function Menu() {
  // The reload changes the form type but not the titles, so only a press can reveal an item that
  // still holds the old action.
  const [actions, setActions] = useState(actionsWith('OLD'))
  return (
    <>
      <Text testID="reload" onPress={() => setActions(actionsWith('NEW'))} />
      {useActionsMenu('7', actions).items.map(({id, title, onPress}) => (
        <Text key={id} onPress={onPress}>
          {title}
        </Text>
      ))}
    </>
  )
}

test('the menu lists only forms, and after a reload opens the one that the server names now', () => {
  const {openForm} = renderOnCard(<Menu />)
  expect(document.body.textContent).toBe('Пожаловаться')

  fireEvent.click(screen.getByTestId('reload'))
  fireEvent.click(screen.getByText('Пожаловаться'))
  expect(openForm()).toMatchObject({type: 'NEW', refId: '7', fromPage: 'orderDetailsScreen'})
})
