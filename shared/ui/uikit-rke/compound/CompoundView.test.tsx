/*
 * Renders the compound components in the kit's wrapper and checks what is drawn and what a press
 * reports. The server may send unknown parts or leave fields out, so the inputs include such gaps.
 */
import {fireEvent, screen} from '@testing-library/react'
import {openUrl} from '@vandro/rke-navigation/openUrl'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {CompoundText} from './CompoundText'
import {CompoundView} from './CompoundView'

// Replaces the opener with a recorder, so a press leaves only a call to compare.
jest.mock('@vandro/rke-navigation/openUrl', () => ({openUrl: jest.fn()}))

test('an icon without an address and an unknown part leave no trace, and a link reports its whole part', () => {
  const link = {type: 'LINK', text: 'правила', href: '/rules'}
  const onLinkPress = jest.fn()
  const parts = [{type: 'TEXT', text: 'Читайте '}, {type: 'ICON'}, {type: 'VIDEO', text: 'ролик'}, link]
  renderInKit(<CompoundText parts={parts} onLinkPress={onLinkPress} />)

  const paragraph = screen.getByText('правила').parentElement
  expect(Array.from(paragraph?.children ?? [], part => part.textContent)).toEqual(['Читайте ', 'правила'])
  fireEvent.click(screen.getByText('правила'))
  expect(onLinkPress.mock.calls).toEqual([[link]])
})

test.each([
  ['NEGATIVE', 'rgb(255, 255, 255)', 'rgb(250, 42, 72)'],
  ['DEFAULT', 'rgb(24, 24, 24)', 'rgba(0, 0, 0, 0)'],
  [undefined, 'rgb(255, 255, 255)', 'rgba(0, 0, 0, 0)'],
])('a value of the tone %s is %s on %s', (valueType, color, backgroundColor) => {
  renderInKit(
    <CompoundView
      block={{items: [{type: 'PARAM', label: 'Цена', valueType, value: [{type: 'TEXT', text: '900'}]}]}}
    />,
  )
  // The fill lies on the view around the paragraph, so the check below climbs from the words to
  // the nearest div and then to its parent.
  const value = screen.getByText('900')
  expect(getComputedStyle(value).color).toBe(color)
  expect(getComputedStyle(value.closest('div')?.parentElement ?? value).backgroundColor).toBe(backgroundColor)
})

test('a link without an address does nothing; one without a title opens with an empty one', () => {
  const onLinkClick = jest.fn()
  // The first item has a title but no address, so neither callback may see its title; the second
  // has an address only, so both get ''.
  const items = [
    {type: 'LINK', label: 'Никуда', linkTitle: 'Пусто'},
    {type: 'LINK', label: 'Помощь', href: 'https://example.com'},
  ]
  renderInKit(<CompoundView block={{items}} onLinkClick={onLinkClick} />)
  fireEvent.click(screen.getByText('Никуда'))
  fireEvent.click(screen.getByText('Помощь'))
  expect(onLinkClick.mock.calls).toEqual([['']])
  expect(jest.mocked(openUrl).mock.calls).toEqual([['https://example.com', '']])
})
