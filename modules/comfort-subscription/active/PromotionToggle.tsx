import {useUpdateEffect, useWriteOnce} from '@vandro/hooks'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {
  type ComfortButton,
  type ComfortListingPromotion,
  refetchComfortSubscription,
  useSetPrepPromotionListingToggleMutation,
} from '~/entities/ke-profile-entity'
import {Switcher, Typography, useModalSheet} from '~/shared/ui/uikit'
import {COMFORT_ACTION, getPrepId} from '../comfortActions'
import {activeScreenEvents} from '../comfortAnalytics'
import {ConfirmModal} from '../sheets/ConfirmModal'
import {Card} from './Card'
import {changeSetting} from './changeSetting'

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

const setPromotion = (checked: boolean) =>
  changeSetting({
    subject: 'promotion',
    mutation: 'useSetPrepPromotionListingToggleMutation',
    async send() {
      const answer = await useSetPrepPromotionListingToggleMutation.fetcher({prepId: getPrepId(), checked})()
      return answer.setPrepPromotionListingToggle
    },
    // Not waited for: the switch shows the change already.
    reload: () => void refetchComfortSubscription(),
  })

const styles = StyleSheet.create({subtitle: {opacity: 0.5}})
