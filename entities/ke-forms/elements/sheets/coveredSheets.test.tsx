/*
 * Drives a form's sheet through being covered by another screen and shown again, once for each of
 * two sheet types. The form sits on the first screen of a real stack; a push has to take the
 * sheet's input out of the tree, and going back has to bring it back with the typed text. The text
 * is checked both in the input and in the step's node, so a value held by the mounted input alone
 * would not pass.
 */
import {createNavigationContainerRef, NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, fireEvent, screen} from '@testing-library/react'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {ElementList} from '../../body/formContext'
import {KeFormProvider} from '../../body/KeFormProvider'
import type {FormController} from '../../controller/useForms'
import type {KEFormBaseElement} from '../../protocol/elementRecords'
import {createStepState} from '../../state/createStepState'
import {getValueText} from '../../values/nodes'

const Stack = createStackNavigator()
const container = createNavigationContainerRef<ParamListBase>()

/**
 * The placeholder repeats the id, which is how the input is found on the screen later.
 */
const text = (id: string, more?: object) => ({
  id,
  type: 'Input',
  placeholder: id,
  value: {id, type: 'STRING', value: {s: ''}},
  ...more,
})

// `onReady` hands this container to `rkeNavigation`, which outlives a single case, so the next one
// must not start with it.
afterEach(() => rkeNavigation.setTopLevelNavigator())

test.each(['Modal', 'CollapsedGroup'])(
  'what was typed in the sheet of a %s is there after another screen had covered it',
  async type => {
    const step = createStepState()
    // Both inputs share their value, and the opener's is still the old one.
    const elements = [
      text('opener', {syncId: 'car', modalId: 'sheet'}),
      {id: 'sheet', type, label: 'Транспорт', elements: [text('model', {syncId: 'car'})]},
    ] as KEFormBaseElement[]
    // The cast lets the form carry just these two members; anything else read from it is
    // undefined.
    const form = {step, additionalCallbacks: {}} as unknown as FormController

    renderInKit(
      <NavigationContainer ref={container} onReady={() => rkeNavigation.setTopLevelNavigator(container)}>
        <Stack.Navigator screenOptions={{headerShown: false}}>
          <Stack.Screen name="form">
            {() => (
              <KeFormProvider formsHookResponse={form}>
                <ElementList elements={elements} />
              </KeFormProvider>
            )}
          </Stack.Screen>
          <Stack.Screen name={NAVIGATION.WebView}>{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>,
    )
    await act(async () => {
      // A Modal is opened through the step by its id, a CollapsedGroup by a press on its label.
      if (type === 'Modal') step.openModal('sheet', '')
      else fireEvent.click(screen.getByText('Транспорт'))
    })
    // Looked up anew at each call, because the input is mounted a second time after the return.
    // `queryBy` gives null where `getBy` would throw.
    const model = () => screen.queryByPlaceholderText<HTMLInputElement>('model')
    await act(async () => void fireEvent.change(model() as HTMLElement, {target: {value: 'Нива'}}))

    await act(async () => container.dispatch({type: 'PUSH', payload: {name: NAVIGATION.WebView}}))
    // Without this check the last two would also pass if the sheet had simply stayed mounted.
    expect(model()).toBeNull()
    await act(async () => container.goBack())
    expect(model()?.value).toBe('Нива')
    expect(getValueText(step.fields.getNode('model'))).toBe('Нива')
  },
)
