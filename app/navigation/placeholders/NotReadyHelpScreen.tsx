import {CodepushDownloadedAlert} from '~/modules/app-info'
import {NotReadyScreen} from './NotReadyScreen'

/** The help tab's badge already leads here for the notice of a downloaded update. */
export function NotReadyHelpScreen() {
  return (
    <>
      <CodepushDownloadedAlert />
      <NotReadyScreen />
    </>
  )
}
