import {createAccounts} from './accounts'
import type {CreateDomain, Domain, Operation} from './contract'
import {createGateway, readSchema} from './transports/graphql'
import {createSubscriptions} from './transports/subscriptions'
import {createWorld, type Emit} from './world'

/** All that the stand remembers: its domains and their data. A reset makes it anew. */
export function createMarketplace(createDomains: CreateDomain[], emit: Emit) {
  const world = createWorld(emit)
  const domains = createDomains.map(createDomain => createDomain(world))
  refuseTwoAnswers(domains)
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

/** Of two answers to one name only one could ever be given, and nobody would see which. */
function refuseTwoAnswers(domains: Domain[]) {
  const names = domains.flatMap(({routes = [], ...operations}) => [
    ...routes.map(({method, path}) => `${method} ${path}`),
    ...Object.entries(operations).flatMap(([kind, byName]) =>
      Object.keys(byName).map(name => `${kind} ${name}`),
    ),
  ])
  const twice = names.find((name, index) => names.indexOf(name) !== index)
  if (twice) throw new Error(`Two domains answer "${twice}"`)
}

/** The marketplace of the moment. */
export type CurrentMarketplace = () => ReturnType<typeof createMarketplace>
