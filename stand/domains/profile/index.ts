import type {CreateDomain} from '../../contract'
import {createLedger} from '../../ledger/createLedger'
import {openToAll} from '../../openToAll'
import {siteOf} from '../../siteOf'
import {createPackages} from '../subscriptions/createPackages'
import {bonusesOf} from './bonusesOf'
import {createMe} from './createMe'
import {createProfiles} from './createProfiles'
import {profileRecord} from './profileRecord'
import {profileScreen} from './profileScreen'

export const domain: CreateDomain = world => {
  const profiles = world.use(createProfiles)
  const ledger = world.use(createLedger)
  const me = world.use(createMe)

  return {
    query: {
      // Start-up asks it before anybody has signed in.
      me: openToAll((_arguments, caller) => me.answer(caller)),
      profiles: ({id}, caller) => (id.includes(caller.account.id) ? [me.answer(caller)?.profile] : []),
    },
    mobile: {
      getProfile(_data, caller) {
        const profile = profiles.of(caller.account)
        const bonuses = bonusesOf(profile, ledger.newEntries(profile.id))
        const zubs = world.use(createPackages).entryPoint(profile.id)
        return {...profileRecord({...profile, bonuses}, ledger.balance(profile.id), siteOf(caller)), zubs}
      },
      getProfileScreen: (_data, caller) => profileScreen(profiles.of(caller.account), siteOf(caller)),
      onAppInactive: () => ({}),
      confirmEmail: () => ({
        alert: {title: 'Почта подтверждена', message: 'Будем присылать на неё важное.', buttonText: 'Хорошо'},
      }),
    },
  }
}
