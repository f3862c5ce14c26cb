import {render, screen} from '@testing-library/react'
import {App} from './App'

test('greets', () => {
  render(<App />)
  expect(screen.getByText('Привет')).toBeTruthy()
})
