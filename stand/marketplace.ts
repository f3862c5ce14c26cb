import {createAccounts} from './accounts'
import type {CreateDomain, Operation} from './contract'
import {createGateway, readSchema} from './transports/graphql'
import {createSubscriptions} from './transports/subscriptions'
import {createWorld, type Emit} from './world'

/** All that the stand remembers: its domains and their data. A reset makes it anew. */
export function createMarketplace(createDomains: CreateDomain[], emit: Emit) {
  const world = createWorld(emit)
  const domains = createDomains.map(createDomain => createDomain(world))
  const mobile: Record<string, Operation> = Object.assign({}, ...domains.map(domain => domain.mobile))
  const schema = readSchema()
  return {
    world,
    accounts: world.use(createAccounts),
    gateway: createGateway(domains, schema),
    subscriptions: createSubscriptions(domains, schema),
    mobile,
    routes: domains.flatMap(domain => domain.routes ?? []),
  }
}

/** The marketplace of the moment. */
export type CurrentMarketplace = () => ReturnType<typeof createMarketplace>
