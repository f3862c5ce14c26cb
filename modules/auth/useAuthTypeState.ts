import {atom, useAtom} from 'jotai'

/** Empty until a way in was chosen on the phone step. */
type AuthType = '' | 'phone' | 'mobile_id' | 'mts'

const authTypeAtom = atom<AuthType>('')

/** Labels the analytics of a login; the gateway is not told. */
export function useAuthTypeState() {
  const [authType, setAuthType] = useAtom(authTypeAtom)
  return {authType, setAuthType}
}
