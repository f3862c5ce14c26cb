/*
 * Shows one notice as an info block, with a button and a close control where the notice asks for
 * them. Closing runs a mutation and then reloads the specialties. The block is gone while the
 * mutation is pending and stays away once the answer reports success; a failed or refused request
 * brings it back, because neither condition holds then.
 */
import {useWriteOnce} from '@vandro/hooks'
import {handleButtonAction} from '@vandro/ke-common/store/handleButtonAction'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {NAVIGATION} from '@vandro/rke-navigation'
import {openLink} from '@vandro/utils-rn'
import {useAtomValue} from 'jotai'
import {StyleSheet} from 'react-native'
import {
  NotificationTypes,
  PROFILE_NOTIFICATION_ID,
  profileIdAtom,
  useKePrepHideAnketaNotificationMutation,
} from '~/entities/ke-profile-entity'
import type {SpecialtiesNotice} from '~/entities/specialties'
import {useTheme} from '~/shared/ui/uikit'
import {Icon24AlertCircle} from '~/shared/ui/uikit/icons'
import {InfoBlock} from '~/shared/ui/uikit-rke'
import {loadSpecialties} from '../editor/loading'

interface Props {
  notification: SpecialtiesNotice
  onPressAction?(): void
}

export function NotificationItem({notification, onPressAction}: Props) {
  const {id, type, title, text, can_hide: canHide, button} = notification
  const {colors} = useTheme()
  const dispatch = useAppDispatch()
  const prepId = useAtomValue(profileIdAtom)
  const hiding = useKePrepHideAnketaNotificationMutation()
  const [hide] = useWriteOnce(async () => {
    // The marketplace can hide no other notice, whatever `can_hide` says.
    if (!prepId || id !== PROFILE_NOTIFICATION_ID.PROFILE_SERVICES_UNCONFIGURED_WARNING) return
    // Awaited before the reload, so the specialties are asked for only after the notice has been
    // dealt with. A rejection skips the reload.
    await hiding.mutateAsync({prepId, type: id})
    await loadSpecialties(true)
  })
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (hiding.isPending || hiding.data?.kePrepHideAnketaNotification?.success) return null

  // The caller's callback runs whatever the button carries. Action and link don't exclude each
  // other: a button with both dispatches the action first and then opens the link.
  async function pressButton() {
    onPressAction?.()
    if (button?.action) {
      dispatch(
        handleButtonAction({action: button.action}, {fromPage: NAVIGATION.SpecialtiesEditorSpecialtyList}),
      )
    }
    if (button?.link) await openLink(button.link)
  }

  const isWarning = type === NotificationTypes.WARNING
  return (
    <InfoBlock
      styles={styles.notice}
      title={title}
      description={text}
      backgroundColor={isWarning ? colors.warning100 : colors.g200}
      iconComponent={isWarning && <Icon24AlertCircle color={colors.g500} />}
      buttonLabel={button?.title}
      onActionPress={pressButton}
      onPressClose={canHide ? hide : undefined}
    />
  )
}

const styles = StyleSheet.create({notice: {marginHorizontal: 16, marginVertical: 4}})
