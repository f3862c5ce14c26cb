/**
 * Holds the default name of the event store, the schema version that issuers report, and the names
 * under which services are set.
 */
export const ANALYTICS_DB_NAME = 'analytic_db'

/** The issuer's `config_version`. */
export const SCHEMA_VERSION = '1.0.0'

export const KE_ANALYTICS = 'ke-analytics'
export const ZELKOX_ANALYTICS = 'zelkox-analytics'
export const ZELKO_FRONT_ANALYTICS = 'zelko-front-analytics'
export const SYSTEM_WIDGETS_ANALYTICS = 'system-widgets-analytics'
/** @unreached */
export const UNIT_TEST_ANALYTICS = 'unit-test-analytics'
export const TEST_ANALYTICS = 'test-analytics'
