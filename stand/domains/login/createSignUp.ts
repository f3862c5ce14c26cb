/*
 * Turns the filled-in name form into an account with a matching profile. It returns the account,
 * for which the caller then creates a login address. The name is written to both places, so the
 * two agree.
 */
import type {AuthStrategyImplementerInfoInput} from '@vandro/network/schema.generated'
import {createAccounts} from '../../accounts'
import type {World} from '../../world'
import {createProfiles} from '../profile/createProfiles'

/** Names a new specialist. What they offer is asked by the registration form, once they are signed in. */
export function createSignUp(world: World) {
  const accounts = world.use(createAccounts)
  const profiles = world.use(createProfiles)

  return (phone: string, person: AuthStrategyImplementerInfoInput) => {
    const {name, lastname, patronymic, shortname, implementerType} = person
    const shownName = implementerType === 'ORGANIZATION' ? textOf(shortname) : textOf(name, lastname)
    // An unfinished account is reused, and only an unknown phone adds one. Sending the same form
    // again therefore makes no second account.
    const account = accounts.byPhone(phone) ?? accounts.add({phone, name: shownName, state: 'registration'})
    // Needed for the reused account, which still has its former name.
    account.name = shownName
    Object.assign(profiles.of(account), {
      name: shownName,
      fullName: textOf(lastname, name, patronymic),
      isOrg: implementerType === 'ORGANIZATION',
    })
    return account
  }
}

/**
 * Null, undefined and blank words drop out, so no double spaces appear: "Белова", "Оля" and null
 * give "Белова Оля".
 */
const textOf = (...words: (string | null | undefined)[]) =>
  words
    .map(word => word?.trim())
    .filter(Boolean)
    .join(' ')
