/*
 * Registers a logger with a database of its own when the component mounts, and destroys it on
 * unmount.
 */
import {type ReactNode, useLayoutEffect} from 'react'
import {createLogger} from './createLogger'
import {CLIENT_LOGGER, setLogger} from './registry'

/** Gives a test a registered logger whose failures are thrown. */
export function LoggersTestProvider({children}: {children?: ReactNode}) {
  // Layout effects run before passive ones, so a `useEffect` in the children already finds the
  // logger registered.
  useLayoutEffect(() => {
    const controller = createLogger('logger', 'test_db')
    controller.init()
    controller.setCallbacks({
      onError(error) {
        throw error
      },
    })
    setLogger(CLIENT_LOGGER, controller)
    return controller.destroy
  }, [])
  return children
}
