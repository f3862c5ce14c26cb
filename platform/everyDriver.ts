/** Bundled for phones by the tests and run by nobody: a driver that no screen imports yet must build all the same. */
const drivers = require.context('.', true, /^\.\/[^/]+\/index\.tsx?$/)
export const driverNames = drivers.keys()
