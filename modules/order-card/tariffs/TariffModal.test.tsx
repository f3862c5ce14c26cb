/*
 * Draws the tariff sheet on a test card, presses its rows and its button, and checks the button's
 * text, the reported events and the order of the closing calls.
 */
import {fireEvent, screen} from '@testing-library/react'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {renderOnCard} from '../testing/renderOnCard'
import {TariffModal} from './TariffModal'

/**
 * The first tariff is also the default, so pressing it changes nothing. The empty button name
 * makes the sheet fall back to its own word.
 */
const block = {
  monotariff: true,
  defaultTariffType: 'ppz',
  chooseTariffButtonName: '',
  tariffs: [
    {type: 'ppz', title: 'Отклик', oldPrice: '200 ₽', price: '150 ₽', available: true},
    {type: 'tm', title: 'Позже', price: '300 ₽', available: true},
    {type: 'tml', title: 'Комиссия', available: false},
  ],
}

test('one tariff is shown until the others are asked for; only another available one counts as a choice', () => {
  const events = recordEvents()
  const steps: string[] = []
  renderOnCard(
    <TariffModal
      isVisible
      order={{id: '7', full_view: {tariffs_block: block}}}
      block={block}
      acceptConfig={{title: '', onPress: () => steps.push('bid')}}
      closeModal={() => steps.push('close')}
    />,
  )
  const proceed = screen.getByTestId('tariffs_continue_button')
  expect(proceed.textContent).toBe('Продолжить200 ₽150 ₽')
  expect(screen.queryByText('Позже')).toBeNull()

  // The link has to be pressed first, since the last two rows are not drawn before it. Of the
  // three rows only the last is both available and not yet selected.
  for (const text of ['Показать другие тарифы', 'Отклик', 'Комиссия', 'Позже'])
    fireEvent.click(screen.getByText(text))
  expect(proceed.textContent).toBe('Продолжить300 ₽')
  expect(events.names()).toEqual(['OrderMoreTariffsButton', 'OrderTariffSelected'])
  expect(events.paramsOf('OrderTariffSelected')).toEqual([
    {order_id: '7', monotariff: 'ppz', preselected_tariff: 'ppz', selected_tariff: 'tm'},
  ])

  // The sheet must be closed before the bid begins, hence the exact order.
  fireEvent.click(proceed)
  expect(steps).toEqual(['close', 'bid'])
})
