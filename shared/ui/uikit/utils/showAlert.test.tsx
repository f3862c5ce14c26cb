/*
 * Opens alerts and looks for their buttons in the page, in order. Clicking the last one shows that
 * agreeing comes after cancelling, or stands alone, and that its handler runs once.
 */
import {fireEvent, screen} from '@testing-library/react'
import {type ShowAlertOptions, showAlert} from './showAlert'

test.each<[ShowAlertOptions, string[]]>([
  [{}, ['Отмена', 'Хорошо']],
  [{withCancelButton: false, positiveButtonText: 'Удалить'}, ['Удалить']],
])('an alert with %j has the buttons %j, of which the last agrees', (options, texts) => {
  const onPressPositiveButton = jest.fn()
  showAlert({...options, title: 'Удалить фото?', onPressPositiveButton})

  const buttons = screen.getAllByRole('button')
  expect(buttons.map(button => button.textContent)).toEqual(texts)
  fireEvent.click(buttons.at(-1) ?? document.body)
  expect(onPressPositiveButton).toHaveBeenCalledTimes(1)
})
