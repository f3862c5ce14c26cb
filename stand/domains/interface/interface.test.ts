/*
 * Follows the state of several specialists through viewing and closing, to show that they do not
 * affect one another.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createInterfaces} from './createInterfaces'

const {marina, andrey, irina, registering} = SAMPLE_ACCOUNTS

it('keeps what each specialist has looked at and closed', () => {
  const interfaces = createInterfaces()
  interfaces.viewModeration(marina, 'oio')
  interfaces.hide(marina, 'top_up_promo')
  expect(interfaces.of(marina).activeModerations).toEqual(['ugc2'])
  expect(interfaces.of(andrey).activeModerations).toEqual(['name'])
  expect(interfaces.of(irina).message?.type).toBe('top_up_promo')

  // A type other than that of the shown message closes nothing.
  interfaces.hide(irina, 'another message')
  expect(interfaces.of(irina).message).toBeDefined()
  interfaces.hide(irina, 'top_up_promo')
  expect(interfaces.of(irina).message).toBeUndefined()

  // This account has no sample, so an empty state is made for it.
  interfaces.viewModeration(registering, 'name')
  expect(interfaces.of(registering).activeModerations).toEqual([])
  // A new instance starts from the untouched samples.
  expect(createInterfaces().of(irina).message).toBeDefined()
})
