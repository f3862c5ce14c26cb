import type {FormValues, KEFormFlatDataNode} from '../protocol/formRecords'
import type {MaybeNode} from '../values/nodes'

/** A list, such as the copies of a group, is read only when the step is sent. */
type Stored = MaybeNode | (() => FormValues[])

export type Fields = ReturnType<typeof createFields>

/** The values of a step, or of one copy in it, by element id. A field lives while something that bears its id is drawn. */
export function createFields(onChange: () => void, start: Record<string, KEFormFlatDataNode> = {}) {
  const values = new Map<string, Stored>(Object.entries(start))
  const holders = new Map<string, number>()

  function keep(id: string) {
    holders.set(id, (holders.get(id) ?? 0) + 1)
    return () => {
      holders.set(id, (holders.get(id) ?? 1) - 1)
      // Only after the commit: an element that moves into its sheet and back lets go and holds again within one.
      void Promise.resolve().then(() => holders.get(id) || values.delete(id))
    }
  }

  return {
    isHeld: (id: string) => !!holders.get(id),

    getNode(id: string) {
      const value = values.get(id)
      return typeof value === 'function' ? undefined : value
    },

    /** A late write, after the element has gone, is dropped. */
    set(id: string, value: Stored) {
      if (!holders.get(id)) return
      values.set(id, value)
      onChange()
    },

    /** Keeps the field until the returned function is called. */
    hold(id: string, initial?: MaybeNode) {
      if (!values.get(id)) values.set(id, initial)
      return keep(id)
    },

    /** The same for all that are there now, also for those that are let go within this commit. */
    holdAll() {
      const releases = [...values.keys()].map(keep)
      return () => {
        for (const release of releases) release()
      }
    },

    read: (): FormValues =>
      Object.fromEntries(
        [...values].map(([id, value]) => [id, typeof value === 'function' ? value() : value]),
      ),
  }
}
