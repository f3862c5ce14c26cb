import {createAccounts} from '../../accounts'
import type {Route} from '../../contract'
import type {World} from '../../world'
import {pageText} from '../legal/pageText'
import {createProfiles} from './createProfiles'

const escaped = (text: string) => text.replace(/[<>&]/g, sign => `&#${sign.charCodeAt(0)};`)

/** The profile as clients see it on the site. */
export const publicPage = (world: World): Route => ({
  method: 'GET',
  path: '/profile/*',
  answer({path}) {
    const account = world.use(createAccounts).byId(path.split('/')[2])
    if (!account) return {status: 404}
    const {fullName, rating, reviewsCount, about} = world.use(createProfiles).of(account)
    const reviews = rating ? `Оценка ${rating}, отзывов: ${reviewsCount}.` : 'Отзывов пока нет.'
    return {
      headers: {'Content-Type': 'text/html; charset=utf-8'},
      body: pageText({title: escaped(fullName), text: [reviews, escaped(about)]}),
    }
  },
})
