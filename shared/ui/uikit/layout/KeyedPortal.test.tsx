/*
 * Guards the key that `KeyedPortal` puts around its children, using typed text as the state that
 * could get lost.
 */
import {PortalProvider} from '@gorhom/portal'
import {fireEvent, render, screen} from '@testing-library/react'
import {TextInput} from 'react-native'
import {KeyedPortal} from './KeyedPortal'

test('what lies in a portal keeps its state when the portal beneath it goes', () => {
  const drawn = (names: string[]) => (
    <PortalProvider>
      {names.map(name => (
        <KeyedPortal key={name}>
          <TextInput aria-label={name} />
        </KeyedPortal>
      ))}
    </PortalProvider>
  )
  const {rerender} = render(drawn(['lower', 'upper']))
  fireEvent.change(screen.getByLabelText('upper'), {target: {value: 'typed'}})
  // `upper` moves from second to first place in the host's list; matched by place, it would
  // inherit the field of `lower`.
  rerender(drawn(['upper']))
  expect(screen.getByLabelText('upper')).toHaveProperty('value', 'typed')
})
