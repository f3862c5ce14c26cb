// No screen reaches this: features use the socket of `rtp.ts`.
import type {Subscription} from '../createStream'

/** Subscribers of whom only the first listens. The others wait, in the order in which they came. */
export function createTurns(onEmpty: () => void) {
  let members: {listen(): Subscription}[] = []
  let active: Subscription | undefined

  /** The new subscription comes before the old one ends, so that what they share is never deserted. */
  function renew() {
    const former = active
    active = members[0]?.listen()
    former?.unsubscribe()
  }

  return {
    renew,
    join(listen: () => Subscription): Subscription {
      const member = {listen}
      if (members.push(member) === 1) renew()
      return {
        /** Tells of whoever listens now, and not of this member: to leave twice does no harm. */
        get closed() {
          return active?.closed ?? true
        },
        unsubscribe() {
          const wasActive = members[0] === member
          members = members.filter(other => other !== member)
          if (!wasActive) return
          renew()
          if (members.length === 0) onEmpty()
        },
      }
    },
    /** For a subscription that has ended with its connection. */
    forget() {
      members = []
      active = undefined
    },
  }
}

export type Turns = ReturnType<typeof createTurns>
