/*
 * Shows a single kit Button without a gallery, taps it and expects its recorded handler to have
 * run exactly once.
 */
import {expect, test} from './test'

test('a component of the kit can be looked at alone', async ({app}) => {
  await app.open()
  await app.phone(phone => phone.kit('Button', {children: 'Нажми'}, ['onPress']))
  await app.page.getByRole('button', {name: 'Нажми'}).tap()
  await expect
    .poll(() => app.phone(phone => phone.calls('kit').map(call => call.operation)))
    .toEqual(['onPress'])
})
