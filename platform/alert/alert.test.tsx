import {fireEvent, screen} from '@testing-library/react'
import {backHand} from '../back/index.web'
import {alert} from './index.web'

const press = (text: string) => fireEvent.click(screen.getByText(text))
const touchBeside = () => fireEvent.click(screen.getByRole('alertdialog').parentElement ?? document.body)
const isOpen = () => screen.queryByRole('alertdialog') !== null

test('a button closes the dialog and runs its own action only', () => {
  const pressed: string[] = []
  const button = (text: string) => ({text, onPress: () => pressed.push(text)})
  alert.show({title: 'Удалить запись?', buttons: [button('Отмена'), button('Удалить')]})

  press('Удалить')

  expect(pressed).toEqual(['Удалить'])
  expect(isOpen()).toBe(false)
})

test('only a cancelable dialog closes without a button, and runs no action then', () => {
  const onPress = jest.fn()
  const buttons = [{text: 'Хорошо', onPress}]

  alert.show({title: 'Обновите приложение', buttons})
  touchBeside()
  backHand.back()
  expect(isOpen()).toBe(true)
  press('Хорошо')
  expect(onPress).toHaveBeenCalledTimes(1)

  for (const leave of [touchBeside, backHand.back]) {
    alert.show({title: 'Обновите приложение', buttons, cancelable: true})
    leave()
    expect(isOpen()).toBe(false)
  }
  expect(onPress).toHaveBeenCalledTimes(1)
})

test('a dialog without buttons can still be closed', () => {
  alert.show({message: 'Формат этого номера не поддерживается', buttons: []})
  press('OK')
  expect(isOpen()).toBe(false)
})
