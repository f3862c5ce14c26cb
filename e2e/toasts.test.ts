/*
 * Follows one blocking toast of the gallery from sliding in, through a tap that must not reach the
 * app below, to its removal by a drag.
 */
import {drag} from './gestures'
import {expect, test} from './test'

test('a blocking toast slides in, covers the app, and is pushed away by a finger', async ({app, page}) => {
  await app.open({with: {gallery: 'toasts'}})
  await page.getByRole('button', {name: 'permanent, withBlocking'}).tap()
  const toast = page.getByTestId('Toast')
  await expect.poll(async () => (await toast.boundingBox())?.y).toBe(0)

  // The gallery's button that lies there would show another toast.
  await page.touchscreen.tap(206, 200)
  await expect(toast).toHaveText('Нет соединения')

  await drag(
    page,
    {x: 206, y: 45},
    {
      by: {y: -40},
      // Polled during the drag, so the toast has to follow the finger.
      whileHeld: () => expect.poll(async () => (await toast.boundingBox())?.y).toBeLessThan(-10),
    },
  )
  await expect(toast).toHaveCount(0)
})
