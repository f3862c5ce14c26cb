import {usePersistCallback} from '@vandro/hooks'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {getBalanceModal} from '@vandro/ke-common/store/shutters'
import {useIsScreenCovered} from '@vandro/rke-navigation/useIsScreenCovered'
import {IS_ANDROID} from '@vandro/utils-rn'
import {useEffect, useEffectEvent} from 'react'
import {fetchInterfaceData, RenderPlace, RenderPlaceToCurrentPage} from '~/entities/interface-data'
import {loadProfile} from '~/entities/ke-profile-entity'
import {
  createStyleSheet,
  MicroBottomSheetAsModal,
  MicroBottomSheetScrollView,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {KeyboardAvoidingView} from '~/shared/ui/uikit-rke/layout/KeyboardAvoidingView'
import {AmountForm} from '../topUp/AmountForm'
import {BonusInfo} from '../topUp/BonusInfo'
import {ModalAnalytics} from '../topUp/ModalAnalytics'
import {TopUpPanel} from '../topUp/TopUpPanel'
import {useBalance} from '../topUp/useBalance'

interface Props {
  /** Another screen covers the sheet, and asks for one of its own. */
  onAskedElsewhere(): void
}

/** The top-up that any feature may open over its own screen. It is mounted for as long as it is to be seen. */
export function TopUpSheet({onAskedElsewhere}: Props) {
  const dispatch = useAppDispatch()
  const styles = useStyleSheet(styleSheet)
  const topUp = useBalance(true)
  const opening = useAppSelector(getBalanceModal)
  const {amount, header, orderId, returnUrl} = opening

  const isCovered = useIsScreenCovered(true)
  const followOpener = useEffectEvent(() => isCovered && onAskedElsewhere())
  // biome-ignore lint/correctness/useExhaustiveDependencies: each opening has a record of its own.
  useEffect(() => void followOpener(), [opening])

  useEffect(() => {
    if (amount) dispatch(topUp.setMissing(amount))
  }, [dispatch, topUp, amount])

  useEffect(() => {
    void dispatch(loadProfile({withScreen: false}))
    void dispatch(fetchInterfaceData())
  }, [dispatch])

  const reportOpening = usePersistCallback(() =>
    ModalAnalytics.registerPaymentModalOpen({
      modal_name: 'Payment',
      // The reports count the sheet under the order's card, whatever has opened it.
      current_page: RenderPlaceToCurrentPage[RenderPlace.ORDER_DETAILS],
      order_id: orderId,
    }),
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: another return link means another opener.
  useEffect(() => void reportOpening(), [reportOpening, returnUrl])

  return (
    <MicroBottomSheetAsModal
      isVisible
      type="fullHeight"
      testID="balance_modal_view"
      onClosed={() => dispatch(topUp.closeSheet())}
    >
      <MicroBottomSheetScrollView contentContainerStyle={styles.content}>
        <Typography font="HeadingM">{header || 'Пополнение баланса'}</Typography>
        <AmountForm topUp={topUp} />
        <BonusInfo />
      </MicroBottomSheetScrollView>
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={8} flex1={false}>
        <TopUpPanel topUp={topUp} orderId={orderId} shadowSides={{top: true}} style={styles.panel} />
      </KeyboardAvoidingView>
    </MicroBottomSheetAsModal>
  )
}

const styleSheet = createStyleSheet(({theme: {grids, spaces}}) => ({
  content: {gap: spaces[6], paddingHorizontal: grids.containerHorizontalContent, paddingBottom: spaces[6]},
  panel: {paddingBottom: IS_ANDROID ? spaces[3] : 0},
}))
