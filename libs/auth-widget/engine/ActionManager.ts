import {v4 as uuid} from 'uuid'

interface Action {
  abort(): unknown
}

/** What is running and can be aborted: requests, pollers, popups. */
export class ActionManager {
  private readonly actions = new Map<string, Action>()

  add(action: Action) {
    const key = uuid()
    this.actions.set(key, action)
    return key
  }

  remove(key: string) {
    this.actions.delete(key)
  }

  /** Aborts those that are there at the call, in the order of adding. */
  async abortAll() {
    for (const action of [...this.actions.values()]) await action.abort()
  }

  clear() {
    this.actions.clear()
  }
}
