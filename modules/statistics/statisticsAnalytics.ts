/*
 * Declares the analytics events of the profile statistics in one table, so that the type checker
 * knows which params go with an event. Bare events take none, and three events share the count of
 * orders to pay.
 */
import {bareEvent, event, eventTable} from '@vandro/analytics/events/eventTable'
import type {EfficiencyParams} from './efficiency/efficiencyFigures'

type OrdersToPay = {prep_tml_orders_to_pay_count: number}

export const ProfileStatsAnalytics = eventTable({
  ProfileStatisticsOpen: bareEvent(),
  ProfileStatsEfficiencySummaryShow: event<EfficiencyParams>(),
  ProfileStatsEfficiencyShow: event<EfficiencyParams>(),
  ProfileStatsTmlSummaryShow: bareEvent(),
  ProfileStatsTmlShow: event<OrdersToPay>(),
  ProfileStatsLinkClick: bareEvent(),
  ProfileStatsLevelsShow: bareEvent(),
  ProfileStatsOrdersToPayClick: event<OrdersToPay>(),
  ProfileStatsOrdersToPayOrderClick: event<OrdersToPay & {order_id: number}>(),
})
