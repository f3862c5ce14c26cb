/** Secrets, such as the session: the phone keeps them encrypted. A key has only letters, digits, ".", "-" and "_". */
export interface SecureStore {
  get(key: string): Promise<string | null>
  set(key: string, secret: string): Promise<void>
  delete(key: string): Promise<void>
}
