/*
 * Draws markdown with the app's component, then looks at the text on the page and at the recorded
 * openings of links.
 */
import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {Text} from 'react-native'
import {recordedCalls} from '../recorder'
import {Markdown} from '.'
import type {MarkdownRules} from './contract'

test('a rule replaces the drawing of its own kind of node alone', () => {
  const rules: MarkdownRules = {strong: ({key}, children) => <Text key={key}>«{children}»</Text>}
  const {container} = render(<Markdown rules={rules}>{'# Тариф\n\n3. **Комфорт** на _месяц_'}</Markdown>)

  // Only the strong text has got quotation marks; heading, list number and emphasis are drawn
  // without a rule.
  expect(container.textContent).toBe('Тариф3.«Комфорт» на месяц')
})

test('a link is opened unless the caller takes it', async () => {
  const onLinkPress = jest.fn()
  render(<Markdown onLinkPress={onLinkPress}>[помощь](kedesk-app://help)</Markdown>)
  render(<Markdown>[баланс](kedesk-app://balance)</Markdown>)
  fireEvent.click(screen.getByText('помощь'))
  fireEvent.click(screen.getByText('баланс'))

  // One recorded address is enough for both links: it shows that the second was opened, and that
  // the first, which the caller took, was not.
  await waitFor(() =>
    expect(recordedCalls('links').map(({args}) => args[0])).toEqual(['kedesk-app://balance']),
  )
  expect(onLinkPress.mock.calls).toEqual([['kedesk-app://help']])
})
