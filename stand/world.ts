export type Emit = (event: string, payload: unknown, accountId?: string) => void

/**
 * What the domains share. A domain reaches the data of another one with `world.use(createOrders)`: the first call
 * makes it, later ones get the same, until the stand is reset.
 */
export interface World {
  use<T>(create: (world: World) => T): T
  /** Sends a socket event to one account, or to all. One named after a field of `Subscription` goes to its subscribers. */
  emit: Emit
}

export function createWorld(emit: Emit): World {
  const made = new Map<unknown, unknown>()
  const world: World = {
    emit,
    use<T>(create: (world: World) => T): T {
      if (!made.has(create)) made.set(create, create(world))
      return made.get(create) as T
    },
  }
  return world
}
