import {launchArguments} from '~/platform/launchArguments'
import {App} from './App'
import {testTools} from './testBuild/testTools'

/** The root component. In a test build the kit's gallery can take the app's place. */
export function AppWithCodePush() {
  launchArguments.noteScreen()
  if (!testTools) return <App />
  return (
    <testTools.KitStage>
      <App />
    </testTools.KitStage>
  )
}
