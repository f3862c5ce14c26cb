const {TestEnvironment} = require('jest-environment-jsdom')

/** What jsdom lacks, above all the network, a page in it gets from Node. */
module.exports = class extends TestEnvironment {
  async setup() {
    await super.setup()
    Object.assign(this.global, {
      fetch,
      Request,
      Response,
      Headers,
      FormData,
      Blob,
      File,
      AbortController,
      AbortSignal,
      TextEncoder,
      TextDecoder,
      structuredClone,
    })
  }
}
