/*
 * Saves one "about" text per row into a fresh world's profile and compares two facts at once: a
 * taken text gives no reason and is stored, while a refused one gives a reason and isn't stored.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createWorld} from '../../world'
import {createProfiles} from '../profile/createProfiles'
import {createProfileTexts} from './createProfileTexts'

test.each([
  ['Работала в школе: 2013-2018', true],
  ['Занятие: 1500 - 2500 ₽', true],
  ['Звоните: 8 (916) 555-44-33', false],
  ['Пишите на marina@example.ru', false],
  ['Мой сайт: https://example.ru', false],
])('clients read no contacts, but years and prices: "%s"', (text, isTaken) => {
  const profile = createWorld(() => {})
    .use(createProfiles)
    .of(SAMPLE_ACCOUNTS.marina)
  const refusal = createProfileTexts().save(profile, 'ugc2', text)
  expect([refusal === undefined, profile.about === text]).toEqual([isTaken, isTaken])
})
