// The phone's drivers don't load in Node; the browser's do, given a storage. A test imports this before the app's code.
jest.mock('~/platform/os', () => require('~/platform/os/index.web'))
jest.mock('~/platform/updates', () => require('~/platform/updates/index.web'))
jest.mock('~/platform/secureStore', () => require('~/platform/secureStore/index.web'))
jest.mock('~/platform/keyValueStore', () => require('~/platform/keyValueStore/index.web'))
jest.mock('~/platform/launchArguments', () => require('~/platform/launchArguments/index.web'))
jest.mock('~/platform/http', () => require('~/platform/http/index.web'))
// Node has no XMLHttpRequest. Its `fetch` sends the same, only without word of the progress.
jest.mock('~/platform/http/sendUpload', () => ({sendUpload: () => fetch}))

const stored = new Map<string, string>()

Object.assign(globalThis, {
  localStorage: {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, text: string) => stored.set(key, text),
    removeItem: (key: string) => stored.delete(key),
  },
})
