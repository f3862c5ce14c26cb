/*
 * Answers for links that lead from the site into the app, and serves a cabinet page that contains
 * such links. The query turns a hash into an app address or a site address. The page route finds
 * the account by a token and hands the result to the shared page template.
 */
import toHtml from 'lodash/escape'
import {createAccounts} from '../../accounts'
import type {Account, CreateDomain} from '../../contract'
import {openToAll} from '../../openToAll'
import {siteOf} from '../../siteOf'
import {pageText} from '../legal/pageText'

const CABINET_ADDRESS = '/cabinet'

const APP_LINK_BY_HASH = new Map([
  ['balance', 'kedesk-react-app://zelko.example/balance'],
  ['support', 'kedesk-react-app://zelko.example/support_chat'],
])

const PAGE_BY_HASH = new Map([['terms', '/documents/terms-of-use']])

/** A page of the site. It knows the specialist by the token in its address, and from then on by a cookie. */
const cabinet = (account: Account | null) =>
  pageText({
    title: 'Личный кабинет',
    text: [
      account ? `Здравствуйте, ${toHtml(account.name)}!` : 'Войдите, чтобы увидеть свои данные.',
      '<a href="kedesk-react-app://zelko.example/payment">Пополнить баланс</a>',
      '<a href="/documents/terms-of-use">Условия использования</a>',
    ],
  })

export const domain: CreateDomain = world => {
  const accounts = world.use(createAccounts)

  return {
    mobile: {
      getDeepLink: openToAll(({hash}, caller) => {
        const page = PAGE_BY_HASH.get(hash)
        // A hash known to one table only leaves the other field undefined: "balance" gives a
        // deeplink without originalUrl, "terms" gives the caller's site plus
        // /documents/terms-of-use without a deeplink.
        return {deeplink: APP_LINK_BY_HASH.get(hash), originalUrl: page && siteOf(caller) + page}
      }),
    },
    routes: [
      {
        method: 'GET',
        path: CABINET_ADDRESS,
        answer({query, headers}) {
          // The address wins over the cookie, so a new link replaces an earlier token. The chosen
          // token is set as the cookie again with each answer, which keeps the specialist known on
          // later visits without the query.
          const token = query.get('ke_tkn') ?? /cabinet=([^;]*)/.exec(headers.cookie ?? '')?.[1] ?? ''
          return {
            headers: {'Content-Type': 'text/html; charset=utf-8', 'Set-Cookie': `cabinet=${token}; Path=/`},
            body: cabinet(accounts.byToken(token)),
          }
        },
      },
    ],
  }
}
