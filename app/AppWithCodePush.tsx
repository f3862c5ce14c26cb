import {useEffect, useLayoutEffect, useState} from 'react'
import {appState} from '~/platform/appState'
import {launchArguments} from '~/platform/launchArguments'
import {os} from '~/platform/os'
import {App} from './App'
import {keepEarlyLink} from './launch/followLinks'
import {testTools} from './testBuild/testTools'

/**
 * An iPhone draws the app also when only a push has started it: hours before anybody looks, and perhaps while it is
 * locked and gives no session away. Android draws it when it is opened.
 */
function useIsOpened() {
  const [isOpened, setOpened] = useState(() => os.name === 'android' || appState.current() !== 'background')
  useEffect(() => appState.onceInFront(() => setOpened(true)), [])
  // It ends before the app listens by itself: a link that both took would open twice.
  useLayoutEffect(() => (isOpened ? undefined : keepEarlyLink()), [isOpened])
  return isOpened
}

/** The root component. In a test build the kit's gallery can take the app's place. */
export function AppWithCodePush() {
  // In the render itself: what is drawn first reads the arguments.
  launchArguments.noteScreen()
  if (!useIsOpened()) return null
  if (!testTools) return <App />
  return (
    <testTools.KitStage>
      <App />
    </testTools.KitStage>
  )
}
