/*
 * Answers the queries about a specialist's statistics by joining fixed figures of the past with
 * what has happened in this world since. figuresOf supplies the past; bids, order history,
 * commissions and reviews come from the world's shared stores at the time of the query. The
 * shaping of texts and diagrams is left to the neighbouring modules. Creating the domain also adds
 * two visibility fields to the profile.
 */
import sumBy from 'lodash/sumBy'
import type {Caller, CreateDomain} from '../../contract'
import {siteOf} from '../../siteOf'
import {createCommissions} from '../balance/createCommissions'
import {createBids} from '../bids/createBids'
import {createOrderHistory, isWon} from '../board/createOrderHistory'
import {createMe} from '../profile/createMe'
import {createProfiles} from '../profile/createProfiles'
import {ratingOf} from '../profile/profile'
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
    // Whether the toggle can be used is decided apart from whether it is on, which the field above
    // reads from the toggles.
    visibilityToggleIsEnable: (_arguments, {account}) => profiles.of(account).activ > 0,
  })

  return {
    query: {
      keProfileStatsClientsMarks: own(caller => {
        const profile = profiles.of(caller.account)
        const {reviews} = profile
        // Null instead of an empty summary; this also keeps the percentage below from dividing by
        // zero.
        if (!reviews.length) return null
        // Only marks of exactly 5 count as excellent: two of them among three reviews give 67.
        return {
          averageMark: ratingOf(profile),
          reviewsCount: reviews.length,
          excellentReviewsPercentage: Math.round(
            (100 * sumBy(reviews, ({mark}) => +(mark === 5))) / reviews.length,
          ),
          reviewsUrl: `${siteOf(caller)}/profile/${caller.account.id}`,
          intercomUrl: `${siteOf(caller)}/documents/average-mark`,
        }
      }),

      // Not wrapped in own: the arguments are ignored and the answer is about the caller.
      keProfileStatsBidEfficiency(_arguments, caller) {
        const {id} = caller.account
        const {pastBids, efficiency} = figuresOf(id)
        const bids = world.use(createBids)
        const history = world.use(createOrderHistory).of(id)
        const answered = bids.of(id)
        // Past and new bids are added together, so a specialist with 44 past bids is beyond the
        // first threshold from the start.
        const count = pastBids + answered.length
        const won = answered.filter(({order_id}) => isWon(history, String(order_id))).length
        // A fixed efficiency, even 0, wins over the counted one. Without it, 3 won bids out of 12
        // give 25. The lower bound of 1 keeps the share at 0, not NaN, when there are no bids at
        // all.
        return bidEfficiency(count, efficiency ?? (100 * won) / Math.max(count, 1), siteOf(caller))
      },

      keProfileStatsResponses: (_arguments, {account}) => responses(figuresOf(account.id)),

      keProfileStatsTml: own(caller => {
        const {id} = caller.account
        // Who has only begun, and has paid for each response so far, has no level to be told of.
        const hasUsedIt = figuresOf(id).pastBids || world.use(createOrderHistory).of(id).onCommission.size
        if (!hasUsedIt) return null
        return tariff(figuresOf(id), world.use(createCommissions).of(id).toPay, siteOf(caller))
      }),

      keProfileStatsTmlLevels: own(({account}) => tariffLevels(figuresOf(account.id))),
    },
  }
}
