import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {noop} from '@vandro/utils'
import {useSetAtom} from 'jotai'
import {useEffect, useState} from 'react'
import {
  checkIfReleaseDownloadedAlertHidden,
  storeReleaseDownloadedAlertHidden,
  updateDownloadedBadgeAtom,
} from '~/modules/updates'
import {updates} from '~/platform/updates'
import {useUpdates} from '~/platform/updates/useUpdates'
import {InfoBlock, TextAction, useTheme} from '~/shared/ui/uikit'
import {Icon24RocketSolid} from '~/shared/ui/uikit/icons'

// The reports know the widget by this spelling.
const report = (interaction_type: 'submit' | 'close') =>
  CommonAnalytics.Interacted({widget_name: 'CodepushDowloadedAlert', screen_name: 'Help', interaction_type})

/** Offers a restart into a downloaded update. Once closed, it stays away for a day. */
export function CodepushDownloadedAlert() {
  const {spaces} = useTheme()
  const {downloaded} = useUpdates()
  const setBadge = useSetAtom(updateDownloadedBadgeAtom)
  const [isHidden, setHidden] = useState(true)
  useEffect(() => void checkIfReleaseDownloadedAlertHidden().then(setHidden), [])

  function restart() {
    updates.reload().catch(noop)
    report('submit')
  }

  function close() {
    setHidden(true)
    setBadge(false)
    storeReleaseDownloadedAlertHidden().catch(noop)
    report('close')
  }

  if (isHidden || !downloaded) return null
  return (
    <InfoBlock
      variant="success"
      inverted
      icon={<Icon24RocketSolid />}
      title="Загрузили новую версию"
      action={<TextAction onPress={restart}>Обновить</TextAction>}
      onClose={close}
      style={{margin: spaces[6]}}
    >
      Нажмите на кнопку, чтобы перезапустить приложение
    </InfoBlock>
  )
}
