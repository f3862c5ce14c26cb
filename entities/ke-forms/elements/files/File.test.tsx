/*
 * Checks the `File` element inside a real form provider, with the picker and the server calls
 * replaced. The cases cover the limit passed to the gallery, cropping by platform, and removal of
 * a photo that has no picture. Fake timers step over the menu's animation and the pause before a
 * picker opens.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {SettingsProfileService} from '~/entities/ke-profile-entity'
import {os} from '~/platform/os'
import type {PickedPhoto} from '~/platform/photoPicker/contract'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {ElementList} from '../../body/formContext'
import {KeFormProvider} from '../../body/KeFormProvider'
import type {FormController} from '../../controller/useForms'
import type {KEFormBaseElement} from '../../protocol/elementRecords'
import {KEFormsService} from '../../protocol/KEFormsService'
import {createStepState} from '../../state/createStepState'
import {getValueText} from '../../values/nodes'
import {ImageCrop} from './ImageCrop'

test('the gallery offers only the places that are left, also while earlier photos are being uploaded', async () => {
  jest.useFakeTimers()
  // The upload never ends, so the two photos are still loading when the gallery is opened again.
  jest.spyOn(KEFormsService, 'saveFile').mockReturnValue(new Promise(() => {}))
  // Only the first visit yields photos; the second matters just for the limit it is asked with.
  const gallery = jest
    .spyOn(ImageCrop, 'launchImageLibrary')
    .mockResolvedValueOnce([{uri: 'file://1'}, {uri: 'file://2'}] as PickedPhoto[])
    .mockResolvedValue([])
  const form = {step: createStepState()} as FormController

  renderInKit(
    <KeFormProvider formsHookResponse={form}>
      <ElementList elements={[{id: 'works', type: 'File', maxFiles: 3} as KEFormBaseElement]} />
    </KeFormProvider>,
  )
  // Each second advanced is longer than the 600 or 350 ms that `File` waits after closing the
  // menu, so the picker has been called when `pick` ends.
  async function pick() {
    fireEvent.click(screen.getByText('Фото'))
    await act(() => jest.advanceTimersByTimeAsync(1000))
    fireEvent.click(screen.getByText('Загрузить из галереи'))
    await act(() => jest.advanceTimersByTimeAsync(1000))
  }
  await pick()
  await pick()
  // None of 3 places is taken at first, which gives 3; two loading photos then leave 3 - 2 = 1.
  expect(gallery.mock.calls.map(([options]) => options?.limit)).toEqual([3, 1])
})

test.each([
  ['android', true],
  ['ios', false],
] as const)('a document from the camera of %s can be cropped: %s', async (name, isCropped) => {
  jest.useFakeTimers()
  // The name is read when the camera is launched, so replacing it here is early enough. The pause
  // was already chosen when the module loaded.
  jest.replaceProperty(os, 'name', name)
  // The camera gives no photo, so no upload starts.
  const camera = jest.spyOn(ImageCrop, 'launchCamera').mockResolvedValue(undefined)
  renderInKit(
    <KeFormProvider formsHookResponse={{step: createStepState()} as FormController}>
      <ElementList elements={[{id: 'works', type: 'File'}]} />
    </KeFormProvider>,
  )
  fireEvent.click(screen.getByText('Фото'))
  await act(() => jest.advanceTimersByTimeAsync(1000))
  fireEvent.click(screen.getByText('Сделать фото'))
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(camera).toHaveBeenLastCalledWith(expect.objectContaining({isCropped}))
})

test('an uploaded photo whose picture never comes can be taken away', async () => {
  jest.useFakeTimers()
  jest.spyOn(SettingsProfileService, 'getPpdocPreview').mockRejectedValue(new Error('Network request failed'))
  const step = createStepState()
  // A stored value makes the element start with an uploaded document, without going through the
  // picker.
  const value = {id: 'works', type: 'STRING', value: {s: '7'}}

  renderInKit(
    <KeFormProvider formsHookResponse={{step} as FormController}>
      <ElementList elements={[{id: 'works', type: 'File', value}]} />
    </KeFormProvider>,
  )
  await act(() => jest.advanceTimersByTimeAsync(10_000))
  fireEvent.click(screen.getByLabelText('Убрать'))
  // Reads the step's own fields, which shows that the value is gone and not just the tile.
  expect(getValueText(step.fields.getNode('works'))).toBe('')
})
