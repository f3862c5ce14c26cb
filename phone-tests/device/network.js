/** The toolkit's own fetch, FormData, XMLHttpRequest and WebSocket, over native modules that Node stands in for. */
const {fetch: nodeFetch, FormData: NodeFormData, AbortController: NodeAbort} = globalThis
// By its path: by its name the phone's resolver would give the build for browsers.
const NodeSocket = require('../../node_modules/ws/index.js')
const native = require('react-native/Libraries/BatchedBridge/NativeModules').default
const events = require('react-native/Libraries/EventEmitter/RCTDeviceEventEmitter').default

const isAndroid = process.env.EXPO_OS === 'android'
const blobs = new Map()
const aborts = new Map()
const sockets = new Map()
let lastId = 0

async function send(id, method, url, headers, data, responseType) {
  const abort = new NodeAbort()
  aborts.set(id, abort)
  try {
    if (!/^https?:\/\//.test(url)) throw new Error(`Expected URL scheme 'http' or 'https': ${url}`)
    let body = data.string
    const hasType = headers.some(([name]) => name.toLowerCase() === 'content-type')
    if (isAndroid && body !== undefined && !hasType)
      throw new Error('Payload is set but no content-type header')
    if (data.formData) {
      body = new NodeFormData()
      for (const part of data.formData) body.append(part.fieldName, part.string)
      headers = headers.filter(([name]) => name.toLowerCase() !== 'content-type')
    }
    const answer = await nodeFetch(url, {
      method,
      headers: [...headers, ['connection', 'close']],
      body,
      signal: abort.signal,
    })
    const bytes = Buffer.from(await answer.arrayBuffer())
    events.emit('didReceiveNetworkResponse', [id, answer.status, Object.fromEntries(answer.headers), url])
    blobs.set(`answer${id}`, bytes)
    const blob = {blobId: `answer${id}`, offset: 0, size: bytes.length}
    events.emit('didReceiveNetworkData', [id, responseType === 'blob' ? blob : String(bytes)])
    events.emit('didCompleteNetworkResponse', [id, null])
  } catch (error) {
    if (!abort.signal.aborted) events.emit('didCompleteNetworkResponse', [id, String(error)])
  }
}

Object.assign(native.Networking, {
  sendRequest: isAndroid
    ? (method, url, id, headers, data, type) => void send(id, method, url, headers, data, type)
    : ({method, url, headers, data, responseType}, onId) => {
        onId(++lastId)
        void send(lastId, method, url, Object.entries(headers), data, responseType)
      },
  abortRequest: id => aborts.get(id)?.abort(),
})

native.FileReaderModule = {readAsText: async ({blobId}) => String(blobs.get(blobId))}

Object.assign(native.WebSocketModule, {
  connect(url, protocols, {headers}, id) {
    const socket = new NodeSocket(url, protocols ?? [], {headers})
    sockets.set(id, socket)
    socket.on('open', () => events.emit('websocketOpen', {id, protocol: ''}))
    socket.on('message', data => events.emit('websocketMessage', {id, type: 'text', data: String(data)}))
    socket.on('close', code => events.emit('websocketClosed', {id, code, reason: ''}))
    socket.on('error', ({message}) => events.emit('websocketFailed', {id, message}))
  },
  send: (text, id) => sockets.get(id).send(text),
  close: (_code, _reason, id) => sockets.get(id).close(),
})

// Node's and the browser's, which a phone lacks. The toolkit installs some of them anew.
for (const name of [
  'fetch',
  'Headers',
  'Request',
  'Response',
  'crypto',
  'BroadcastChannel',
  'MessageChannel',
])
  delete globalThis[name]
const {URL, URLSearchParams} = globalThis
require('react-native/Libraries/Core/setUpXHR')
// Expo lays its own over the toolkit's.
for (const [name, value] of Object.entries({URL, URLSearchParams}))
  Object.defineProperty(globalThis, name, {value, configurable: true, writable: true})
jest.requireActual('expo/src/winter/FormData').installFormDataPatch(FormData)
require('expo/src/winter/AbortSignal').installAbortSignalPatch(AbortSignal)
globalThis.navigator = {product: 'ReactNative'}
