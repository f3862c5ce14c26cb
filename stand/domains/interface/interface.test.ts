import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createInterfaces} from './createInterfaces'

const {marina, andrey, registering} = SAMPLE_ACCOUNTS

it('keeps what each specialist has looked at and closed', () => {
  const interfaces = createInterfaces()
  interfaces.viewModeration(marina, 'oio')
  interfaces.hide(marina, 'debt_reminder')
  expect(interfaces.of(marina).activeModerations).toEqual(['ugc2'])
  expect(interfaces.of(andrey)).toMatchObject({activeModerations: ['name'], message: {type: 'debt_reminder'}})

  interfaces.hide(andrey, 'another message')
  expect(interfaces.of(andrey).message).toBeDefined()
  interfaces.hide(andrey, 'debt_reminder')
  expect(interfaces.of(andrey).message).toBeUndefined()

  interfaces.viewModeration(registering, 'name')
  expect(interfaces.of(registering).activeModerations).toEqual([])
  expect(createInterfaces().of(andrey).message).toBeDefined()
})
