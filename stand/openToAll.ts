import type {Anyone, Caller, Operation} from './contract'

const openOperations = new WeakSet<Operation>()

/** Marks an operation that answers without a session too. */
export function openToAll<Data, Result>(operation: (data: Data, caller: Anyone) => Result) {
  const open = (data: Data, caller: Anyone) => operation(data, caller)
  openOperations.add(open)
  return open
}

const isOpenToAll = (operation: Operation): operation is (data: unknown, caller: Anyone) => unknown =>
  openOperations.has(operation)

export const isSignedIn = (caller: Anyone): caller is Caller => caller.account !== null

/** The operation for this caller. Nothing when it asks for a session and the caller has none. */
export function operationFor(caller: Anyone, operation: Operation) {
  if (isOpenToAll(operation)) return (data: unknown) => operation(data, caller)
  if (isSignedIn(caller)) return (data: unknown) => operation(data, caller)
}
