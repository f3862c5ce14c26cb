const {ModernFakeTimers} = require('@jest/fake-timers')
const BrowserEnvironment = require('../../../scripts/jest/browserEnvironment')

/**
 * After each timer the fake clock gives the code a real turn. It takes `setImmediate` for that where there is one, and
 * else a timer of the system's, which lasts two milliseconds: an hour for a thousand seeds.
 */
module.exports = class extends BrowserEnvironment {
  constructor(config, context) {
    super(config, context)
    this.global.setImmediate = setImmediate
    this.fakeTimersModern = new ModernFakeTimers({config: config.projectConfig, global: this.global})
    delete this.global.setImmediate
  }
}
