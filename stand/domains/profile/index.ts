/*
 * Connects profiles to the gateway, the mobile API and plain routes. The handlers share one
 * profile object per account, so a change made by a mutation or an avatar upload appears in the
 * next answer of either API. Balance and bonuses are worked out from the ledger when the profile
 * is asked for.
 */
import type {CreateDomain} from '../../contract'
import {createLedger} from '../../ledger/createLedger'
import {openToAll} from '../../openToAll'
import {Refusal} from '../../refusal'
import {siteOf} from '../../siteOf'
import {createPackages} from '../subscriptions/createPackages'
import {bonusesOf} from './bonusesOf'
import {createAvatars} from './createAvatars'
import {createMe} from './createMe'
import {createProfiles} from './createProfiles'
import {profileRecord} from './profileRecord'
import {profileScreen} from './profileScreen'
import {publicPage} from './publicPage'

export const domain: CreateDomain = world => {
  const profiles = world.use(createProfiles)
  const ledger = world.use(createLedger)
  const me = world.use(createMe)
  const avatars = world.use(createAvatars)

  return {
    query: {
      // Start-up asks it before anybody has signed in.
      me: openToAll((_arguments, caller) => me.answer(caller)),
      // Only the caller's own profile can be found: other ids are ignored, and without the
      // caller's id the list is empty.
      profiles: ({id}, caller) => (id.includes(caller.account.id) ? [me.answer(caller)?.profile] : []),
    },
    mutation: {
      changePrepName({newName}: {newName: string}, {account}) {
        if (!newName.trim()) return {success: false, message: 'Укажите имя'}
        // Changes the full name only; the short name stays.
        profiles.of(account).fullName = newName.trim()
        return {success: true}
      },
      processKeProfileHeadInfoNoticeAction({prepId, noticeId, actionId}, {account}) {
        const profile = profiles.of(account)
        const notice = profile.notices.find(({id}) => id === noticeId)
        // An unknown notice and a foreign profile get the same answer, and nothing changes.
        if (!notice || prepId !== account.id) return {success: false, message: 'Уведомление не найдено'}
        // Only a confirmation copies the offered values into the profile. Any other action just
        // dismisses the notice, which goes away in both cases.
        if (actionId === 'CONFIRM') Object.assign(profile, notice.offer)
        profile.notices = profile.notices.filter(other => other !== notice)
        return {success: true}
      },
    },
    routes: [avatars.route, publicPage(world)],
    mobile: {
      loadAvatar({avatar}, {account}) {
        // Catches a missing file as well as an empty one.
        if (!avatar?.size) throw new Refusal({detail: 'Не удалось прочитать фото'})
        avatars.put(account, avatar)
        return {}
      },
      getProfile(_data, caller) {
        const profile = profiles.of(caller.account)
        // With no bonuses in the profile, new entries of +100 and -30 leave one bonus of 70. The
        // result goes into a copy below: stored in the profile, it would have the same entries
        // applied again on the next request.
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
