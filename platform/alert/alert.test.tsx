/*
 * Drives the browser's alert through the DOM and the hands for the back button and the app state,
 * and the queue behind it through a phone made up here. The browser's queue and the app state
 * outlive a single test, so each test has to leave no dialog open and the app in front for the
 * next one.
 */
import {fireEvent, screen} from '@testing-library/react'
import {appStateHand} from '../appState/index.web'
import {backHand} from '../back/index.web'
import {alertsInTurn} from './alertsInTurn'
import {alert} from './index.web'

const press = (text: string) => fireEvent.click(screen.getByText(text))
/**
 * The click goes to what surrounds the card, since one on the card itself would be a touch inside
 * the dialog.
 */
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
  // Without `cancelable` neither way out may work, so the dialog has to outlast both.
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

test('a second question waits for the answer to the first, and what a log-out has overtaken is asked no more', () => {
  const answered: string[] = []
  const ask = (title: string) =>
    alert.show({title, buttons: [{text: 'Да', onPress: () => answered.push(title)}]})
  ask('Повторить сохранение имени?')
  ask('Повторить сохранение адреса?')
  expect(screen.getAllByRole('alertdialog')).toHaveLength(1)
  press('Да')
  // The first press has opened the second question before it returned, so the same text now finds
  // the second one's button.
  press('Да')
  expect(answered).toEqual(['Повторить сохранение имени?', 'Повторить сохранение адреса?'])

  ask('Оплатить ещё раз?')
  ask('Пополнить ещё раз?')
  // The browser's dialog can be closed, so nothing stays in the queue and the next question opens
  // at once.
  alert.forget()
  expect(isOpen()).toBe(false)
  ask('Войти?')
  press('Да')
  expect(answered.at(-1)).toBe('Войти?')
})

/** Its dialogs can't be closed by the app. */
function startPhone(options?: {losesDialogs: boolean}) {
  // Keeps every dialog ever opened, so a test can still press or close one that another has
  // replaced.
  const opened: {press(): void; closeBySystem(): void}[] = []
  const phone = alertsInTurn(({buttons}, closeBySystem) => {
    opened.push({press: () => buttons[0]?.onPress?.(), closeBySystem})
    return undefined
  }, options)
  return {phone, opened}
}

test('a phone can only take its meaning from an open dialog, and asks again when the system closes it', () => {
  const {phone, opened} = startPhone()
  const pay = jest.fn()
  phone.show({title: 'Оплатить ещё раз?', buttons: [{text: 'Да', onPress: pay}]})
  // The question isn't cancelable, so it still stands and a second dialog opens for it.
  opened[0]?.closeBySystem()
  expect(opened).toHaveLength(2)
  phone.forget()
  phone.show({title: 'Войти?'})
  // The forgotten dialog is still on the screen and keeps its place in the queue, so the new
  // question waits.
  expect(opened).toHaveLength(2)
  // This press only frees the place: `pay` doesn't run, and "Войти?" opens as the third dialog.
  opened[1]?.press()
  expect(pay).not.toHaveBeenCalled()
  expect(opened).toHaveLength(3)
})

test('a dialog that Android has lost while another app came in front is asked for again', () => {
  const {phone: android, opened} = startPhone({losesDialogs: true})
  const retry = jest.fn()
  android.show({title: 'Повторить?', buttons: [{text: 'Да', onPress: retry}]})
  appStateHand.state('background')
  appStateHand.state('active')
  expect(opened).toHaveLength(2)
  // The one that the second has replaced tells of its end only now.
  opened[0]?.closeBySystem()
  // The late message belongs to a dialog that is no longer the current one, so it must not open a
  // third.
  expect(opened).toHaveLength(2)
  opened[1]?.press()
  expect(retry).toHaveBeenCalledTimes(1)
})

test('a lost dialog of before a log-out keeps none of the later ones back', () => {
  const {phone: android, opened} = startPhone({losesDialogs: true})
  android.show({title: 'Повторить?'})
  appStateHand.state('background')
  // The dialog can't be closed, so it holds its place until the return to the front, which takes
  // it for lost and empties the queue.
  android.forget()
  appStateHand.state('active')
  android.show({title: 'Войти?'})
  expect(opened).toHaveLength(2)
})
