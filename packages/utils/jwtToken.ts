/**
 * Wraps a token string together with the constant type tag 'JWT'.
 */
export const TYPE_JWT = 'JWT'

export interface JwtTokenObject {
  token: string
  type: typeof TYPE_JWT
}

export const getJwtTokenObject = (token: string): JwtTokenObject => ({token, type: TYPE_JWT})
