import {io} from 'socket.io-client'
import type {Socket} from './contract'
import {socketAddress} from './socketAddress'

const RETRY_DELAY = 5000

/** The same on phones and in browsers. */
export const socket: Socket = {
  connect({endpoint, auth, onOpen, onClose, onFailure, onMessage}) {
    const {origin, path} = socketAddress(endpoint)
    let isClosed = false
    let retry: ReturnType<typeof setTimeout> | undefined

    const client = io(origin, {
      path,
      transports: ['websocket'],
      forceNew: true,
      auth(send) {
        auth().then(send, error => {
          client.disconnect()
          fail(error)
        })
      },
    })

    function fail(error: Error) {
      if (isClosed) return
      onFailure(error)
      keepTrying()
    }
    /** The client tries again by itself, but not after the server has refused or ended the connection. */
    function keepTrying() {
      if (client.active) return
      clearTimeout(retry)
      retry = setTimeout(() => client.connect(), RETRY_DELAY)
    }

    client.on('connect', onOpen)
    client.on('disconnect', reason => {
      onClose(reason)
      keepTrying()
    })
    client.on('connect_error', fail)
    client.onAny(onMessage)

    return {
      isOpen: () => client.connected,
      emit(name, payload) {
        if (client.connected) client.emit(name, payload)
      },
      async ask(name, payload) {
        if (!client.connected) throw new Error('The socket is not open')
        return client.emitWithAck(name, payload)
      },
      close() {
        isClosed = true
        clearTimeout(retry)
        client.off()
        client.offAny()
        client.disconnect()
      },
    }
  },
}
