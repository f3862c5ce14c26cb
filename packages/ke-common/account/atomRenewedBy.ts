import {type Atom, atom, type PrimitiveAtom, type SetStateAction} from 'jotai'

/** An atom that starts over whenever another one changes. Its initial value is made when it is first needed. */
export function atomRenewedBy<Value>(
  ownerAtom: Atom<unknown>,
  createInitial: () => Value,
): PrimitiveAtom<Value> {
  const holderAtom = atom(get => {
    get(ownerAtom)
    return atom(createInitial())
  })
  return atom(
    get => get(get(holderAtom)),
    (get, set, update: SetStateAction<Value>) => set(get(holderAtom), update),
  )
}
