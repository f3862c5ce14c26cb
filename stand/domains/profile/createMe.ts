import {GraphQLError} from 'graphql'
import type {Anyone, Domain} from '../../contract'
import type {World} from '../../world'
import {createProfiles} from './createProfiles'
import {headInfo} from './headInfo'

type Fields = NonNullable<Domain['query']>

/** The gateway's "me". Other domains hang their own fields on it. */
export function createMe(world: World) {
  const profiles = world.use(createProfiles)
  const userFields: Fields = {}
  const profileFields: Fields = {}

  return {
    /** For a domain that extends the schema's User type: its fields are answered like root fields. */
    addUserFields: (fields: Fields) => {
      Object.assign(userFields, fields)
    },

    /** For a domain that extends the schema's Profile type: its fields are answered like root fields. */
    addProfileFields: (fields: Fields) => {
      Object.assign(profileFields, fields)
    },

    answer({account, token, headers}: Anyone) {
      if (!account) {
        if (token) throw new GraphQLError('Access denied')
        return null
      }
      const profile = profiles.of(account)
      return {
        __typename: 'ProfileUser',
        _id: account.id,
        name: profile.name,
        userType: 'PROFILE',
        ...userFields,
        profile: {...headInfo(profile, String(headers.host)), ...profileFields},
      }
    },
  }
}
