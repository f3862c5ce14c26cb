/*
 * Answers a GET request with an HTML page about one account, put together anew from what the
 * shared world holds at that moment. The account is found by the id in the path, then its profile,
 * age, services and experience are collected from their own stores. Every part becomes a string,
 * and empty ones are dropped before pageText gets the list.
 */
import {plural} from '@vandro/utils/plural'
import {generatePriceString} from '~/entities/specialties/prices'
import {flattenNodes} from '~/entities/specialties/tree'
import {createAccounts} from '../../accounts'
import type {Route} from '../../contract'
import {dayOf} from '../../dates'
import type {World} from '../../world'
import {createRecords} from '../experience/createRecords'
import {pageText} from '../legal/pageText'
import {createProfileTexts} from '../settings/createProfileTexts'
import {createChosenServices, isOffered} from '../specialties/createChosenServices'
import {createProfiles} from './createProfiles'
import {ratingOf} from './profile'
import type {Review} from './sampleReviews'

/**
 * Turns "a < b" into "a &#60; b". Quotes stay as they are, so the result suits text between tags,
 * not the value of an attribute.
 */
const escaped = (text: string) => text.replace(/[<>&]/g, sign => `&#${sign.charCodeAt(0)};`)

/**
 * A mark of 4 gives ★★★★☆. Marks must lie between 0 and 5, because repeat throws on a negative
 * count. A review without text ends after its subject, with no stray line break.
 */
const reviewText = ({client, subject, mark, text, at}: Review) =>
  [
    `<b>${'★'.repeat(mark)}${'☆'.repeat(5 - mark)}</b> ${escaped(client)}, ${dayOf(at)}`,
    `<small>${escaped(subject)}</small>`,
    escaped(text),
  ]
    .filter(Boolean)
    .join('<br>')

/** The profile as clients see it on the site. */
export const publicPage = (world: World): Route => ({
  method: 'GET',
  path: '/profile/*',
  answer({path}) {
    // "/profile/12" splits into "", "profile" and "12", so the id stands at index 2.
    const account = world.use(createAccounts).byId(path.split('/')[2])
    if (!account) return {status: 404}
    const profile = world.use(createProfiles).of(account)
    const {fullName, avatar, reviews, about} = profile
    // Marks 5, 4 and 4 give "4,33". Without reviews this stays undefined, which selects the line
    // that says so below.
    const rating = ratingOf(profile)?.toLocaleString('ru-RU', {maximumFractionDigits: 2})
    const count = `${reviews.length} ${plural(reviews.length, 'отзыв', 'отзыва', 'отзывов')}`
    const age = world.use(createProfileTexts).ageOf(profile)
    // A specialty stays in the list even without a price, while the nodes under it need one.
    const services = world
      .use(createChosenServices)
      .specialtiesOf(account.id)
      .flatMap(specialty =>
        flattenNodes([specialty]).filter(node => node === specialty || generatePriceString(node)),
      )
      .filter(isOffered)
      .map(node => [node.title, generatePriceString(node)].filter(Boolean).join(', '))
    const experience = world
      .use(createRecords)
      .of(account.id)
      .filter(({sectionType}) => sectionType !== 'self')
    return {
      headers: {'Content-Type': 'text/html; charset=utf-8'},
      body: pageText({
        title: escaped(fullName),
        text: [
          avatar && `<img src="${avatar}" alt="" width="120" style="border-radius: 16px">`,
          age ? `${age} ${plural(age, 'год', 'года', 'лет')}` : '',
          escaped(about),
          services.join('<br>'),
          experience.map(({text}) => escaped(text)).join('<br>'),
          `<b id="reviews-tab">${rating ? `${rating} · ${count}` : 'Отзывов пока нет'}</b>`,
          ...reviews.map(reviewText),
        ].filter(Boolean),
      }),
    }
  },
})
