import {io} from 'socket.io-client'
import {createPatience} from '../patience'
import type {Socket} from './contract'
import {socketAddress} from './socketAddress'

/** A server in trouble takes a connection and drops it at once. */
const STEADY_AFTER_MS = 2000

/** The same on phones and in browsers. */
export const socket: Socket = {
  connect({endpoint, auth, onOpen, onClose, onFailure, onMessage}) {
    const {origin, path} = socketAddress(endpoint)
    const patience = createPatience()
    let isClosed = false
    let steady: ReturnType<typeof setTimeout> | undefined

    const client = io(origin, {
      path,
      transports: ['websocket'],
      forceNew: true,
      // The library's own pauses end at five seconds: all phones would be back at once after a server's fall.
      reconnection: false,
      auth(send) {
        auth().then(send, error => {
          client.disconnect()
          fail(error, false)
        })
      },
    })

    function fail(error: Error, isRefusal: boolean) {
      if (isClosed) return
      onFailure(error, isRefusal)
      void tryAgain()
    }
    async function tryAgain() {
      patience.fail()
      await patience.untilOver()
      if (!isClosed) client.connect()
    }

    client.on('connect', () => {
      steady = setTimeout(patience.succeed, STEADY_AFTER_MS)
      onOpen()
    })
    client.on('disconnect', reason => {
      clearTimeout(steady)
      onClose(reason)
      void tryAgain()
    })
    // The library gives a connection up when the server refuses it, and only then.
    client.on('connect_error', error => fail(error, !client.active))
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
        clearTimeout(steady)
        client.off()
        client.offAny()
        client.disconnect()
        patience.succeed()
      },
    }
  },
}
