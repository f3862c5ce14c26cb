import type {Anyone, Operation} from './contract'

const openOperations = new WeakSet<Operation>()

/** Marks an operation that answers without a session too. */
export function openToAll<Data, Result>(operation: (data: Data, caller: Anyone) => Result) {
  const open = (data: Data, caller: Anyone) => operation(data, caller)
  openOperations.add(open)
  return open
}

export const isOpenToAll = (operation: Operation) => openOperations.has(operation)
