/*
 * Walks from the profile through the statistics overview to the screens behind its cards, and
 * checks figures, reported events and what happens when requests fail. Cards are found by name
 * with card, and backToOverview goes back one step and makes sure the overview is reached. Rules
 * limited to one use let a first request fail and the repeat succeed.
 */
import type {Page} from '@playwright/test'
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {createToggles} from '~/stand/domains/settings/createToggles'
import {type App, text} from './App'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'

const card = (page: Page, name: string) => page.getByTestId(`profile_stats_${name}_container`)

async function backToOverview(app: App) {
  await app.phone(phone => phone.back())
  await app.expectRoute('profileStats')
}

test('from the profile to each card and its screen, every showing reported once', async ({
  app,
  page,
  stand,
}) => {
  await app.open({as: 'marina'})
  await page.getByTestId('profile_tab').tap()
  await text(page, 'Моя статистика').tap()
  // The texts of neighbouring elements are joined without a space, so 4,86, Оценка and 21 run
  // together in the pattern.
  await expect(page.getByTestId('profile_stats_client_mark_view')).toHaveText(/4,86Оценка21Отзыв86%На 5\+/)
  await expect(card(page, 'responses')).toContainText(/65%ответов на предложения15минут до первого ответа$/)
  await expect(card(page, 'tml_summary')).toContainText('Спасибо, что вы с нами ❤️')

  await card(page, 'bid_efficiency').getByRole('button').tap()
  await expect(page.getByTestId('profile_stats_bids_efficiency_diagram_view')).toContainText('30%20%40%')
  await backToOverview(app)

  // Heights follow the largest count: 10 offers take 156 pixels, so 3 take 46.8, read as 47, and 7
  // take 109.2, read as 109. No offers still leave a bar of 1 pixel.
  await card(page, 'responses').tap()
  // For 3, 0, 5, 10, 2 and 7 offers.
  await expect
    .poll(() => page.getByTestId('offers_bar').evaluateAll(bars => bars.map(bar => bar.clientHeight)))
    .toEqual([47, 1, 78, 156, 31, 109])
  await backToOverview(app)

  await card(page, 'tml_summary').tap()
  await page.getByTestId('tml_level_button').tap()
  await expect(page.getByTestId('tml_level')).toHaveCount(5)

  await app.phone(phone => phone.state('background'))
  // Sorting makes the order of sending irrelevant, but not the number: the overview was returned
  // to twice, and an entry too many would fail the comparison.
  await expect
    .poll(() =>
      sentEvents(stand, /^ProfileStat/)
        .map(({action}) => action)
        .sort(),
    )
    .toEqual([
      'ProfileStatisticsOpen',
      'ProfileStatsEfficiencyShow',
      'ProfileStatsEfficiencySummaryShow',
      'ProfileStatsLevelsShow',
      'ProfileStatsTmlShow',
      'ProfileStatsTmlSummaryShow',
    ])
})

test('a newcomer has neither marks nor a level yet, a lost answer is asked for again, and a card that fails leaves the others', async ({
  app,
  page,
  stand,
}) => {
  // This rule has no limit, so the card stays away for the whole test, while the next one loses a
  // single answer and lets the repeated request through.
  stand.rules.add({name: 'keProfileStatsBidEfficiencySummary', status: 500})
  stand.rules.add({name: 'KeProfileStatsResponses', drop: 'after', times: 1})
  await app.openAt('profile_stats', 'irina')
  // It comes last, after a pause: the other cards are there by then, or will not be.
  await expect(card(page, 'responses')).toContainText('-ответов на предложения')
  await expect(card(page, 'bid_efficiency')).toBeHidden()
  // She has paid for each response so far.
  await expect(card(page, 'tml_summary')).toBeHidden()
  await expect(page.getByTestId('profile_stats_client_mark_view')).toBeHidden()
})

test('an overview that got no answer at all says so, and can be loaded again', async ({app, page, stand}) => {
  const operations = [
    'KeProfileStatsClientsMarks',
    'keProfileStatsBidEfficiencySummary',
    'KeProfileStatsTmlSummary',
    'KeProfileStatsResponses',
  ]
  // One use each: the first load gets nothing from any of the four, and the load after the button
  // works.
  for (const name of operations) stand.rules.add({name, errors: [{message: 'Broken'}], times: 1})
  await app.openAt('profile_stats')
  await text(page, 'Обновить').tap()
  await expect(card(page, 'tml_summary')).toBeVisible()
})

test('a commission that is due leads to the chat of its order, and is no longer listed once it is paid there', async ({
  app,
  page,
}) => {
  await app.openAt('profile_stats_tml')
  await text(page, 'Посмотреть заказы').tap()
  const rows = page.getByText(/^Оплатите до/)
  await expect(rows).toHaveCount(2)
  // The text of the row stands for its order: it is kept before paying and looked for after, when
  // the other row is still listed.
  const first = (await rows.first().textContent()) ?? ''
  await rows.first().tap()
  await app.expectRoute('ordersChat', {orderId: expect.any(Number), fromOrder: true})
  await page.getByText(/^Оплатить комиссию/).tap()
  await expect(page.getByText(/^Комиссия оплачена/)).toBeVisible()

  await app.phone(phone => phone.back())
  await app.expectRoute('profileStatsTml')
  await expect(rows).toHaveCount(0)
  await text(page, 'Посмотреть заказы').tap()
  await expect(rows.first()).toBeVisible()
  await expect(page.getByText(first)).toBeHidden()
  // The first step back closes the list, and the next one leaves the screen.
  await app.phone(phone => phone.back())
  await expect(rows).toHaveCount(0)
  await backToOverview(app)
})

test('offers are turned on after a failed try, and the overview drops its warning', async ({
  app,
  page,
  stand,
}) => {
  stand.use(createToggles).set(SAMPLE_ACCOUNTS.marina.id, 'viz', false)
  stand.rules.add({name: 'setToggleChecked', status: 500, times: 1})
  await app.openAt('profile_stats_responses')
  const toggle = page.getByRole('switch').last()
  const warnings = page.getByText(/^Вы отключили новые предложения/)
  // This button only brings the switch into view; both warnings stay until the switch itself has
  // been saved.
  await text(page, 'Включить').tap()
  await expect(toggle).toBeInViewport()
  await expect(warnings).toHaveCount(2)

  await toggle.tap()
  await app.expectToast('не удалось сохранить')
  // The refused change is taken back, so the second tap turns the switch on and not off.
  await expect(toggle).not.toBeChecked()

  await toggle.tap()
  await expect(warnings).toHaveCount(0)
  await expect(toggle).toBeChecked()
})
