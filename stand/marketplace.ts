import {createAccounts} from './accounts'
import type {CreateDomain} from './contract'
import {createGateway} from './transports/graphql'
import {createWorld, type Emit} from './world'

/** All that the stand remembers. `reset` puts the sample data back. */
export class Marketplace {
  private state: ReturnType<Marketplace['create']>

  constructor(
    private readonly createDomains: CreateDomain[],
    private readonly emit: Emit,
  ) {
    this.state = this.create()
  }

  private create() {
    const world = createWorld(this.emit)
    const domains = this.createDomains.map(createDomain => createDomain(world))
    return {
      accounts: world.use(createAccounts),
      gateway: createGateway(domains),
      mobile: Object.assign({}, ...domains.map(domain => domain.mobile)) as NonNullable<
        (typeof domains)[0]['mobile']
      >,
      routes: domains.flatMap(domain => domain.routes ?? []),
    }
  }

  reset() {
    this.state = this.create()
  }

  get accounts() {
    return this.state.accounts
  }

  get gateway() {
    return this.state.gateway
  }

  get mobile() {
    return this.state.mobile
  }

  get routes() {
    return this.state.routes
  }
}
