/*
 * Checks that the popup keeps its place as the confirm dialog and settles each question's promise.
 * The helper draws it on a fresh store and asks through the handlers atom.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {createStore, Provider} from 'jotai'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {ConfirmPopup} from './ConfirmPopup'
import {handlersAtom, initHandlersAtom} from './options/handlers'

function drawPopup() {
  const store = createStore()
  store.set(initHandlersAtom, undefined)
  renderInKit(
    <Provider store={store}>
      <ConfirmPopup />
    </Provider>,
  )
  // Reads the handler anew at each call, so it asks whichever dialog is installed by then.
  function ask(message: string) {
    const answered = jest.fn()
    act(() => void Promise.resolve(store.get(handlersAtom).callConfirmDialog({message})).then(answered))
    return answered
  }
  return {store, ask}
}

/**
 * The async `act` lets the promise callbacks run before the expectations.
 */
const press = (testID: string) => act(async () => fireEvent.click(screen.getByTestId(testID)))

test('it still asks after the host has given new handlers', async () => {
  const {store, ask} = drawPopup()
  // New handlers put back the dialog that confirms at once. The popup's effect has to replace it
  // within this `act`, or there would be no button to press.
  act(() => store.set(initHandlersAtom, {}))
  const answered = ask('Удалить сообщение?')
  await press('confirm_dialog_no')
  expect(answered.mock.calls).toEqual([[false]])
  expect(screen.queryByText('Удалить сообщение?')).toBeNull()
})

test('a second question answers the first with no', async () => {
  const {ask} = drawPopup()
  const answers = [ask('Первый'), ask('Второй')]
  await press('confirm_dialog_yes')
  expect(answers.map(answered => answered.mock.calls)).toEqual([[[false]], [[true]]])
})
