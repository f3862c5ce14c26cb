import type {Messenger} from './chat'
import {messengerView} from './views'

/** A domain that extends the messenger types in `gateway/` answers its fields through `add`. */
export function createMessengerFields() {
  const additions: ((messenger: Messenger) => object)[] = []
  return {
    add: (fieldsOf: (messenger: Messenger) => object) => void additions.push(fieldsOf),
    view: (messenger: Messenger): object =>
      Object.assign(messengerView(messenger), ...additions.map(fieldsOf => fieldsOf(messenger))),
  }
}
