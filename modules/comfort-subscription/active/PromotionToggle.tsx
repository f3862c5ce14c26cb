import {useUpdateEffect, useWriteOnce} from '@vandro/hooks'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {
  type ComfortButton,
  type ComfortListingPromotion,
  refetchComfortSubscription,
  useSetPrepPromotionListingToggleMutation,
} from '~/entities/ke-profile-entity'
import {Switcher, Typography, useModalSheet} from '~/shared/ui/uikit'
import {COMFORT_ACTION, getPrepId, logFailure, showSavingFailure} from '../comfortActions'
import {activeScreenEvents} from '../comfortAnalytics'
import {ConfirmModal} from '../sheets/ConfirmModal'
import {Card} from './Card'

const report = (interaction_type?: string | null) =>
  activeScreenEvents.interacted('PromotionToggle', {interaction_type: interaction_type ?? undefined})

/** Turns the promotion of the specialist's profile in the listings on at once, and off after a question. */
export function PromotionToggle({data}: {data: ComfortListingPromotion}) {
  /** Shown before the server has confirmed it, and until it says otherwise. */
  const [wanted, setWanted] = useState<boolean>()
  useUpdateEffect(() => setWanted(undefined), [data.isActive])
  const isOn = wanted ?? !!data.isActive
  const confirmation = useModalSheet()

  const [onSwitch] = useWriteOnce(async () => {
    report(isOn ? 'turnOff' : 'turnOn')
    if (isOn) return confirmation.open()
    setWanted(true)
    if (!(await setPromotion(true))) setWanted(undefined)
  })

  const [onPressButton, isSaving] = useWriteOnce(async ({action}: ComfortButton) => {
    if (action === COMFORT_ACTION.TURN_OFF_PROMOTION) {
      if (!(await setPromotion(false))) return
      setWanted(false)
      confirmation.close()
    }
    if (action === COMFORT_ACTION.CLOSE_MODAL) confirmation.close()
    report(action)
  })

  return (
    <Card>
      <Switcher
        testID="promotion_toggle"
        labelPosition="start"
        fullWidth
        label={data.title}
        subtitle={
          <Typography font="BodyS" style={styles.subtitle}>
            {data.description}
          </Typography>
        }
        checked={isOn}
        disabled={!!data.isDisabled}
        onChange={() => void onSwitch()}
      />
      <ConfirmModal
        sheet={confirmation}
        modalInfo={data.modalInfo}
        isBusy={isSaving}
        onPressButton={onPressButton}
      />
    </Card>
  )
}

/** Whether the server has done it. After a lost answer the switch stays, so that another press asks for the same. */
async function setPromotion(checked: boolean) {
  try {
    const answer = await savesOf('promotion').add(
      useSetPrepPromotionListingToggleMutation.fetcher({prepId: getPrepId(), checked}),
    )
    const result = answer.setPrepPromotionListingToggle
    void refetchComfortSubscription()
    if (!result?.success) showSavingFailure(result?.message)
    return !!result?.success
  } catch (error) {
    logFailure(error, 'useSetPrepPromotionListingToggleMutation error')
    if (!isEndOfSession(error)) showSavingFailure()
    return false
  }
}

const styles = StyleSheet.create({subtitle: {opacity: 0.5}})
