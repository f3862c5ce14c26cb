import WebSocket from 'ws'

interface Sent {
  request: {
    id: number
    method: string
    url: string
    headers: [name: string, value: string][]
    data: {string?: string; formData?: {fieldName: string; string?: string}[]}
    responseType: string
  }
  socketOpen: {id: number; url: string; protocols: string[]; headers: Record<string, string>}
  socketSend: {id: number; text: string}
  socketClose: {id: number}
}

type Tell = (kind: 'response' | 'failure' | 'socketEvent', message: object) => void

/** The phone's network, on which every server is the marketplace of this machine. */
export function createNetwork(stand: string, tell: Tell) {
  const sockets = new Map<number, WebSocket>()

  function onThisMachine(address: string) {
    const url = new URL(address)
    url.protocol = url.protocol.startsWith('ws') ? 'ws:' : 'http:'
    url.host = new URL(stand).host
    return url.href
  }

  async function send({id, method, url, headers, data, responseType}: Sent['request']) {
    const form = data.formData && new FormData()
    for (const {fieldName, string = ''} of data.formData ?? []) form?.append(fieldName, string)
    // Node names the type of a form by itself, with the mark between its parts.
    const named = headers.filter(([name]) => !form || name.toLowerCase() !== 'content-type')
    try {
      const answer = await fetch(onThisMachine(url), {
        method,
        headers: [...named, ['connection', 'close']],
        body: form ?? data.string,
      })
      const body = await answer.text()
      const {status} = answer
      tell('response', {id, status, headers: Object.fromEntries(answer.headers), url, body, responseType})
    } catch (error) {
      tell('failure', {id, message: String(error)})
    }
  }

  const receivers: {[Kind in keyof Sent]: (message: Sent[Kind]) => void} = {
    request: request => void send(request),
    socketOpen({id, url, protocols, headers}) {
      const socket = new WebSocket(onThisMachine(url), [...protocols], {headers: {...headers}})
      const event = (name: string, details = {}) => tell('socketEvent', {name, id, ...details})
      sockets.set(id, socket)
      socket.on('open', () => event('websocketOpen', {protocol: ''}))
      socket.on('message', data => event('websocketMessage', {type: 'text', data: String(data)}))
      socket.on('close', code => event('websocketClosed', {code, reason: ''}))
      socket.on('error', ({message}) => event('websocketFailed', {message}))
    },
    socketSend: ({id, text}) => sockets.get(id)?.send(text),
    socketClose: ({id}) => sockets.get(id)?.close(),
  }

  return {
    post: <Kind extends keyof Sent>(kind: Kind, message: Sent[Kind]) => receivers[kind](message),
    close() {
      for (const socket of sockets.values()) socket.close()
    },
  }
}
