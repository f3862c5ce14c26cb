import {SAMPLE_ACCOUNTS} from '../stand/accounts'
import {phoneText} from '../stand/domains/login/phone'
import {PIN} from '../stand/domains/login/steps'

/** Where the app is, and how to get into it. */
export function invitation(url: string) {
  const {name, phone} = SAMPLE_ACCOUNTS.marina
  return `The app: ${url}
Sign in as ${name} with the number ${phoneText(phone)} and the code ${PIN}.`
}
