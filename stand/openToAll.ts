import type {Anyone, Operation} from './contract'

const openOperations = new WeakSet<Operation>()

/** Marks an operation that answers without a session too. */
// biome-ignore lint/suspicious/noExplicitAny: as for every operation.
export function openToAll(operation: (data: any, caller: Anyone) => unknown): Operation {
  const open: Operation = (data, caller) => operation(data, caller)
  openOperations.add(open)
  return open
}

export const isOpenToAll = (operation: Operation) => openOperations.has(operation)
