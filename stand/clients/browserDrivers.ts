// The phone's drivers don't load in Node; the browser's do, given a storage and the client that uploads. A test imports this before the app's code.
jest.mock('~/platform/os', () => require('~/platform/os/index.web'))
jest.mock('~/platform/updates', () => require('~/platform/updates/index.web'))
jest.mock('~/platform/secureStore', () => require('~/platform/secureStore/index.web'))
jest.mock('~/platform/keyValueStore', () => require('~/platform/keyValueStore/index.web'))
jest.mock('~/platform/launchArguments', () => require('~/platform/launchArguments/index.web'))
jest.mock('~/platform/http', () => require('~/platform/http/index.web'))

class XMLHttpRequest {
  readonly upload = {}
  private readonly ending = new AbortController()
  private readonly headers = new Headers()
  private address = ['', '']
  status = 0
  responseText = ''
  onload() {}
  onerror() {}
  onabort() {}

  open(...address: [method: string, url: string]) {
    this.address = address
  }
  setRequestHeader = (name: string, value: string) => this.headers.set(name, value)
  abort = () => this.ending.abort()
  async send(body: FormData) {
    const [method, url = ''] = this.address
    const {headers, ending} = this
    try {
      const response = await fetch(url, {method, headers, body, signal: ending.signal})
      Object.assign(this, {status: response.status, responseText: await response.text()})
    } catch {
      return ending.signal.aborted ? this.onabort() : this.onerror()
    }
    this.onload()
  }
}

const stored = new Map<string, string>()

Object.assign(globalThis, {
  XMLHttpRequest,
  localStorage: {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, text: string) => stored.set(key, text),
    removeItem: (key: string) => stored.delete(key),
  },
})
