import {fireEvent, screen} from '@testing-library/react'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {ElementList} from '../../body/formContext'
import {KeFormProvider} from '../../body/KeFormProvider'
import type {FormController} from '../../controller/useForms'
import {createStepState} from '../../state/createStepState'

test('a screen reader hears whether a picture is ticked', () => {
  const form = {step: createStepState(), additionalCallbacks: {}} as unknown as FormController
  const travels = {id: 'travels', type: 'CheckImageItem', label: 'Выезжаю'} as const
  renderInKit(
    <KeFormProvider formsHookResponse={form}>
      <ElementList elements={[{type: 'CheckboxImageGroup', elements: [travels]}]} />
    </KeFormProvider>,
  )
  fireEvent.click(screen.getByRole('checkbox', {name: 'Выезжаю', checked: false}))
  screen.getByRole('checkbox', {name: 'Выезжаю', checked: true})
})
