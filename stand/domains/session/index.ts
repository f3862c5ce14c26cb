/*
 * Gives out session tokens in two ways, to a caller who is signed in already and to the holder of
 * a login key, and tells whether a caller has an account.
 */
import {createAccounts} from '../../accounts'
import type {CreateDomain} from '../../contract'
import {createLoginLinks, LOGIN_ADDRESS} from './createLoginLinks'

export const domain: CreateDomain = world => {
  const accounts = world.use(createAccounts)
  const loginLinks = world.use(createLoginLinks)

  return {
    mobile: {
      // Goes into the addresses of web pages, so it is another one than the app's own.
      getKeToken: (_data, {account}) => ({result: accounts.signIn(account)}),
    },
    routes: [
      {
        method: 'GET',
        path: LOGIN_ADDRESS,
        answer({query}) {
          // A key works once, because taking the token deletes it; a second try gets 403.
          const token = loginLinks.takeToken(query.get('key') ?? '')
          return token ? {body: {token}} : {status: 403}
        },
      },
      {
        method: 'GET',
        path: '/warp/v2/auth/token/check',
        answer: ({caller}) => ({status: caller.account ? 200 : 403}),
      },
    ],
  }
}
