import type {KePrepComfortSubscription} from '@vandro/network/schema.generated'
import type {CreateDomain} from '../../contract'
import {createMe} from '../profile/createMe'

const OFFER: KePrepComfortSubscription = {
  isActive: false,
  entryPoint: {text: 'Комфорт', action: 'OPEN_COMFORT_SUB_SCREEN', color: '#6f4bf2', background: 'STARS'},
}

/** Nobody has the subscription, and everybody is offered it. */
export const domain: CreateDomain = world => {
  world.use(createMe).addProfileFields({kePrepComfortSubscription: () => OFFER})
  return {}
}
