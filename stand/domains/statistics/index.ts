import type {Caller, CreateDomain} from '../../contract'
import {siteOf} from '../../siteOf'
import {createCommissions} from '../balance/createCommissions'
import {createBids} from '../bids/createBids'
import {createOrders} from '../board/createOrders'
import {createMe} from '../profile/createMe'
import {createProfiles} from '../profile/createProfiles'
import {createToggles} from '../settings/createToggles'
import {bidEfficiency} from './efficiency'
import {figuresOf} from './figures'
import {responses} from './responses'
import {tariff, tariffLevels} from './tariff'

/** A specialist is told only of their own statistics. */
const own =
  (answer: (caller: Caller) => unknown) =>
  ({prepId}: {prepId: string}, caller: Caller) =>
    prepId === caller.account.id ? answer(caller) : null

export const domain: CreateDomain = world => {
  const profiles = world.use(createProfiles)

  world.use(createMe).addProfileFields({
    visibility: (_arguments, {account}) =>
      world.use(createToggles).isOn(account.id, 'viz') ? 'PROFILE_VISIBILITY_ON' : 'PROFILE_VISIBILITY_OFF',
    visibilityToggleIsEnable: (_arguments, {account}) => profiles.of(account).activ > 0,
  })

  return {
    query: {
      keProfileStatsClientsMarks: own(caller => {
        const {id, rating, reviewsCount} = profiles.of(caller.account)
        if (rating === null) return null
        return {
          averageMark: rating,
          reviewsCount,
          excellentReviewsPercentage: figuresOf(id).topMarks,
          reviewsUrl: `${siteOf(caller)}/documents/reviews`,
          intercomUrl: `${siteOf(caller)}/documents/average-mark`,
        }
      }),

      keProfileStatsBidEfficiency(_arguments, caller) {
        const {id} = caller.account
        const {pastBids, efficiency} = figuresOf(id)
        const bids = world.use(createBids)
        const orders = bids.of(id).map(({order_id}) => world.use(createOrders).byId(String(order_id)))
        const count = pastBids + orders.length
        const won = orders.filter(order => order && bids.isTaken(id, order)).length
        return bidEfficiency(count, efficiency ?? (100 * won) / Math.max(count, 1), siteOf(caller))
      },

      keProfileStatsResponses: (_arguments, {account}) => responses(figuresOf(account.id)),

      keProfileStatsTml: own(caller => {
        const {id} = caller.account
        return tariff(figuresOf(id), world.use(createCommissions).of(id).toPay, siteOf(caller))
      }),

      keProfileStatsTmlLevels: own(({account}) => tariffLevels(figuresOf(account.id))),
    },
  }
}
