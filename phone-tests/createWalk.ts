import {setTimeout as sleep} from 'node:timers/promises'
import type {System} from '~/scripts/releaseBundle'
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {PIN} from '~/stand/domains/login/steps'
import {createLedger} from '~/stand/ledger/createLedger'
import type {Stand} from '~/stand/startStand'
import {createHand} from './createHand'
import type {RunningPhone} from './startPhone'

const QUIET_MS = 300

/** What the roads through the app have in common. */
export function createWalk(system: System, stand: Stand, phone: RunningPhone) {
  const {device} = phone
  const hand = createHand(phone)
  const {byId, see, tap, type, until} = hand

  /** Until the app asks for nothing more. */
  async function rest() {
    let asked = -1
    while (asked !== stand.journal.entries.length) {
      asked = stand.journal.entries.length
      await sleep(QUIET_MS)
    }
  }

  async function logIn(number: string) {
    await tap(byId('enter_button'))
    await type(byId('auth_phone_input'), `+${number}`)
    await tap(byId('auth_phone_get_sms_button'))
    await type(byId('auth_pin_input'), PIN)
  }

  const navigation = () => phone.module('rkeNavigation = ').rkeNavigation

  return {
    ...hand,
    system,
    stand,
    phone,
    device,
    fault: phone.fault,
    rest,

    /** The system ends the app, and starts it in the background. */
    restart: (): Walk => createWalk(system, stand, phone.restart()),
    goTo: (name: string, params = {}) => device.soon(() => navigation().goTo(name, device.adopt(params))),
    paid: (kinds: string) =>
      until(
        `money for ${kinds}`,
        () =>
          String(
            stand
              .use(createLedger)
              .newEntries(SAMPLE_ACCOUNTS.marina.id)
              .map(({kind}) => kind),
          ) === kinds,
      ),
    isDone: (name: string) =>
      until(`an answer to ${name}`, () =>
        stand.journal.entries.some(entry => entry.name === name && entry.status === 200),
      ),

    logIn,

    /** From the closed app to Marina's board. */
    async signIn() {
      device.show()
      await logIn(SAMPLE_ACCOUNTS.marina.phone)
      await see(byId(/^order_snippet_view_/))
    },
  }
}

export interface Walk extends ReturnType<typeof createWalk> {}
