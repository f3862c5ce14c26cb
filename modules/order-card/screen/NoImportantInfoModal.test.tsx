/*
 * Takes the sheet through two openings, one answered and one abandoned, and checks the events they
 * leave behind. Owner keeps the visibility flag, as the sheet expects of its parent, and each
 * press is followed by a second of fake time.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {useState} from 'react'
import {Text} from 'react-native'
import {renderOnCard} from '../testing/renderOnCard'
import {NoImportantInfoModal} from './NoImportantInfoModal'

/**
 * A second is enough for the reset that the sheet delays after closing; the check for an empty
 * field depends on it.
 */
const pass = () => act(() => jest.advanceTimersByTimeAsync(1000))

function Owner() {
  const [isVisible, setIsVisible] = useState(false)
  // Flips the flag, so one call too many would open the sheet again.
  const toggle = () => setIsVisible(!isVisible)
  return (
    <>
      <Text onPress={toggle}>Открыть</Text>
      <NoImportantInfoModal orderId="7" isVisible={isVisible} toggle={toggle} successSlideTitle="Спасибо" />
    </>
  )
}

async function press(text: string) {
  fireEvent.click(screen.getByText(text))
  await pass()
}

async function pressBack() {
  // Escape asks the sheet to close, as the Back button would.
  fireEvent.keyUp(document, {key: 'Escape'})
  await pass()
}

test('only a written answer is sent, only an unsent one is cancelled, and each opening starts empty', async () => {
  jest.useFakeTimers()
  const events = recordEvents()
  renderOnCard(<Owner />)

  await press('Открыть')
  // The field is still empty here, so this press must add no InfoConfirm to the list below.
  await press('Отправить')
  fireEvent.change(screen.getByPlaceholderText('Ваш ответ'), {target: {value: 'Нет адреса'}})
  await press('Отправить')
  expect(screen.getByText('Спасибо')).toBeTruthy()
  await pressBack()

  await press('Открыть')
  expect(screen.getByPlaceholderText('Ваш ответ')).toHaveProperty('value', '')
  await pressBack()

  // Without the common prefix, OrderNoImportantInfoConfirm reads InfoConfirm. The first opening
  // has no InfoCancel because its answer was sent.
  expect(events.names().map(name => name.replace('OrderNoImportant', ''))).toEqual([
    'Info',
    'InfoConfirm',
    'Info',
    'InfoCancel',
  ])
  expect(events.paramsOf('OrderNoImportantInfoConfirm')).toEqual([
    {order_important_info_comment: 'Нет адреса', order_id: '7'},
  ])
})
