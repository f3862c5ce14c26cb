import type {World} from '../../world'
import {createWorkplaces} from '../geo/createWorkplaces'
import {liesIn} from '../geo/places'
import {createChosenServices} from '../specialties/createChosenServices'
import type {Order} from './order'

/** Which orders are for whom: those for the services of a profile, where its owner works. */
export function createSuitability(world: World) {
  const services = world.use(createChosenServices)

  /** None while the profile names no services. */
  const specialtiesOf = (accountId: string) => [
    ...new Set(services.list(accountId).map(({specialtyId}) => Number(specialtyId))),
  ]

  return {
    specialtiesOf,

    /** Who hasn't said yet what they do, or where, is shown every order. */
    of(accountId: string) {
      const specialties = specialtiesOf(accountId)
      const {departure, reception, worksRemotely} = world.use(createWorkplaces).of(accountId)
      const worksSomewhere = departure.length > 0 || reception.length > 0 || worksRemotely

      const isWithinReach = ({places, location}: Order) =>
        (worksRemotely && places.includes('remote')) ||
        (reception.length > 0 && places.includes('specialist')) ||
        (places.includes('client') && departure.some(area => liesIn(location.district.name, area)))

      return (order: Order) =>
        (!specialties.length || specialties.includes(order.specialty.id)) &&
        (!worksSomewhere || isWithinReach(order))
    },
  }
}
