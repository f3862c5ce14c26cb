/*
 * Shapes a tracked event for ClickHouse, with its params as a list of keys and values, and passes
 * it to the inherited `gather`, which decides when it is sent. A schema that isn't a string is
 * dropped.
 */
import type {EventExtras, EventParams} from '../events'
import {ClickHouseAnalyticsAbstractService} from './ClickHouseAnalyticsAbstractService'

const extractSchemaFromExtras = (extras?: EventExtras) =>
  typeof extras?.schema === 'string' ? extras.schema : undefined

export class ClickHouseAnalyticsService extends ClickHouseAnalyticsAbstractService {
  track(action: string, params: EventParams = {}, extras?: EventExtras) {
    this.gather({
      schema: extractSchemaFromExtras(extras),
      action,
      params: Object.entries(params).map(([key, value]) => ({key, value})),
      date: Date.now(),
    })
  }
}
