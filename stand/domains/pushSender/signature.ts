import {createHash} from 'node:crypto'
import {GraphQLError} from 'graphql'

/** Shared with the app, whose build takes it from the same setting. */
export const PUSH_SENDER_SALT = process.env.EXPO_PUBLIC_PUSH_SENDER_SALT ?? 'k7Rt2mQx9LpZ'

interface Signed {
  uuid: string
  hash: string
}

export const signatureOf = (uuid: string) =>
  createHash('md5')
    .update(uuid + PUSH_SENDER_SALT)
    .digest('hex')

/** Answers a request only when its signature says that the app itself sends it. */
export const ifSigned =
  <Answer>(answer: () => Answer) =>
  ({uuid, hash}: Signed) => {
    if (hash !== signatureOf(uuid)) throw new GraphQLError('Wrong hash')
    return answer()
  }
