import {useWriteOnce} from '@vandro/hooks'
import {sleep} from '@vandro/utils'
import {NBSP} from '@vandro/utils/characters'
import {StyleSheet, View} from 'react-native'
import {
  type ComfortActiveScreen,
  type ComfortAutoBill,
  type ComfortButton,
  type ComfortPrice,
  refetchComfortSubscription,
  useSetKePrepComfortSubscriptionAutobillMutation,
} from '~/entities/ke-profile-entity'
import {SuccessMessage} from '~/modules/payment'
import {
  BottomBar,
  Button,
  MicroBottomSheetAsModal,
  showToast,
  TOKENS,
  Typography,
  useModalSheet,
} from '~/shared/ui/uikit'
import {ScrollingSheetBody} from '~/shared/ui/uikit-rke'
import {COMFORT_ACTION, getPrepId} from '../comfortActions'
import {activeScreenEvents} from '../comfortAnalytics'
import {buttonVariant} from '../serverLooks'
import {AutoBillConfirmModalContent, ConfirmModal} from '../sheets/ConfirmModal'
import {FormerPrice} from '../tariffs/priceParts'
import {getPrechosenTariff, plainPrice} from '../tariffs/tariffRules'
import {changeSetting} from './changeSetting'

/** The confirmation has slid away by then. */
const SUCCESS_SHEET_DELAY_MS = 300

/** The switch of automatic renewal: the bottom button, its question and the sheet that says it is off. */
export function AutoBill({subscription}: {subscription: ComfortActiveScreen}) {
  const {autoBill, title, tariffList, notifications} = subscription
  const confirmation = useModalSheet()
  const turnedOff = useModalSheet()

  const [onPressButton, isSaving] = useWriteOnce(async ({action}: ComfortButton) => {
    const turnsOff = action === COMFORT_ACTION.AUTOBILL_DISABLE
    if (turnsOff || action === COMFORT_ACTION.AUTOBILL_ENABLE) {
      confirmation.close()
      if (!(await setAutobill(!turnsOff))) return
      if (turnsOff) void sleep(SUCCESS_SHEET_DELAY_MS).then(turnedOff.open)
    } else if (action === COMFORT_ACTION.CLOSE_MODAL) {
      confirmation.close()
      if (autoBill?.isActive) showToast(`Вы остались с${NBSP}премиумом`, {design: 'update'})
    }
    activeScreenEvents.interacted(title ?? '', {interaction_type: action ?? undefined})
  })

  if (!autoBill) return null
  const notice = notifications?.[0]

  const ask = () => {
    confirmation.open()
    activeScreenEvents.interacted(
      autoBill.isActive ? 'DisableSubscriptionButton' : 'ReactivateSubscriptionButton',
    )
  }

  return (
    <>
      <AutoBillButton autoBill={autoBill} isSaving={isSaving} onPress={ask} />
      <ConfirmModal
        sheet={confirmation}
        modalInfo={autoBill.modalInfo}
        subtitle={<TariffPriceSubtitle price={getPrechosenTariff(tariffList)?.price} />}
        analyticsWidgetState={autoBill.isActive ? 'autoBillEnabled' : 'autoBillDisabled'}
        onPressButton={onPressButton}
      >
        <AutoBillConfirmModalContent modalInfo={autoBill.modalInfo} withBackground />
      </ConfirmModal>
      <MicroBottomSheetAsModal {...turnedOff.props} type="fullHeight" testID="autobill_off_sheet">
        <ScrollingSheetBody
          buttons={
            <Button variant="primaryDark" onPress={turnedOff.close}>
              Хорошо
            </Button>
          }
        >
          <SuccessMessage title={notice?.title} description={notice?.description} />
        </ScrollingSheetBody>
      </MicroBottomSheetAsModal>
    </>
  )
}

/** Ends when the screen shows what the server did. */
const setAutobill = (isActive: boolean) =>
  changeSetting({
    subject: 'autobill',
    mutation: 'useSetKePrepComfortSubscriptionAutobillMutation',
    async send() {
      const variables = {prepId: getPrepId(), isActive}
      const answer = await useSetKePrepComfortSubscriptionAutobillMutation.fetcher(variables)()
      return answer.setKePrepComfortSubscriptionAutobill
    },
    reload: refetchComfortSubscription,
  })

function AutoBillButton({
  autoBill: {isActive, button},
  isSaving,
  onPress,
}: {
  autoBill: ComfortAutoBill
  isSaving: boolean
  onPress(): void
}) {
  const label = button?.text || (isActive ? 'Отменить автопродление' : 'Подключить снова')
  const variant = buttonVariant(button?.color)
  return (
    <BottomBar useDivider={false} style={styles.bar}>
      <Button testID="autobill_button" variant={variant} loading={isSaving} onPress={onPress}>
        {variant === 'secondary' ? (
          <Typography font="HeadingXXS" color="error300">
            {label}
          </Typography>
        ) : (
          label
        )}
      </Button>
    </BottomBar>
  )
}

/** Shows the discount that would be lost; nothing without one. */
function TariffPriceSubtitle({price}: {price?: ComfortPrice}) {
  if (!price?.value || !price.valueWithoutDiscount) return null
  return (
    <View style={styles.prices}>
      <Typography font="HeadingXL" color="blue500">
        {plainPrice(price.value, price)}
      </Typography>
      <FormerPrice font="HeadingXL">{plainPrice(price.valueWithoutDiscount, price)}</FormerPrice>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {backgroundColor: TOKENS.colors.g100},
  prices: {flexDirection: 'row', flexWrap: 'wrap', columnGap: TOKENS.spaces.m[3]},
})
