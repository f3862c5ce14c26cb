import {isTestBuild} from '@vandro/ke-common/release/isTestBuild'
import {App} from './App'
import {KitStage} from './gallery/KitStage'

/** The root component. In a test build the kit's gallery can take the app's place. */
export function AppWithCodePush() {
  if (!isTestBuild) return <App />
  return (
    <KitStage>
      <App />
    </KitStage>
  )
}
