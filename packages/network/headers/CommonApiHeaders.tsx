/*
 * Puts the app's name and version into the headers context after mounting, and draws its children
 * as they are.
 */
import {APP_NAME} from '@vandro/ke-common/constants/appConstants'
import {APP_VER} from '@vandro/ke-common/release/versions'
import {type PropsWithChildren, useEffect} from 'react'
import {useHeadersSelector} from './HeadersProvider'

/** Stands inside `HeadersProvider` and gives it the app's name and version. */
export function CommonApiHeaders({children}: PropsWithChildren) {
  // Setters stay the same functions, so the values set below don't draw this component again.
  const setAppName = useHeadersSelector(headers => headers.setAppName)
  const setAppVersion = useHeadersSelector(headers => headers.setAppVersion)

  useEffect(() => {
    setAppName(APP_NAME)
    setAppVersion(APP_VER)
  }, [setAppName, setAppVersion])

  return children
}
