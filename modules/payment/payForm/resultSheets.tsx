import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useMount} from '@vandro/hooks'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import type {SubscriptionBuyResult} from '@vandro/network/schema.generated'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import Svg, {Circle, Path} from 'react-native-svg'
import {handleDeepLink} from '~/entities/deep-links'
import {ANALYTICS_SCREEN_NAME_ACTIVE} from '~/entities/ke-profile-entity'
import {
  Button,
  MicroBottomSheetAsModal,
  type MicroBottomSheetRef,
  showToast,
  TOKENS,
  Typography,
} from '~/shared/ui/uikit'
import {ScrollingSheetBody} from '~/shared/ui/uikit-rke'

export type {SubscriptionBuyResult}

const RESULT_TOAST_MS = 5000

export const GO_TO_ORDERS_LABEL = 'Перейти к заказам'

/** The reports know this sheet by the comfort subscription's names, whatever was bought. */
const SUCCESS_WIDGET = {
  widget_name: 'ZelkoComfortSubscriptionSuccessModal',
  screen_name: ANALYTICS_SCREEN_NAME_ACTIVE,
}

interface Props {
  result: SubscriptionBuyResult
  onClose(): void
}

/** For a result that comes when its screen is gone. */
export function showResultToast({success, title, description}: SubscriptionBuyResult) {
  const text = [title, description].filter(Boolean).join('\n')
  if (text) showToast(text, {design: success ? 'update' : 'danger', duration: RESULT_TOAST_MS})
}

export const ResultSheet = (props: Props) =>
  props.result.success ? <SuccessModal {...props} /> : <ErrorModal {...props} />

function SuccessModal({result: {title, description}, onClose}: Props) {
  useMount(() => CommonAnalytics.Shown({...SUCCESS_WIDGET, widget_state: title}))

  function goToOrders() {
    CommonAnalytics.Interacted({
      ...SUCCESS_WIDGET,
      widget_state: GO_TO_ORDERS_LABEL,
      interaction_type: 'close',
    })
    rkeNavigation.goTo(NAVIGATION.OrdersList, {})
    onClose()
  }

  return (
    <MicroBottomSheetAsModal isVisible type="fullHeight" testID="purchase_success_sheet" onClosed={onClose}>
      <ScrollingSheetBody
        buttons={
          <Button variant="primaryDark" onPress={goToOrders}>
            {GO_TO_ORDERS_LABEL}
          </Button>
        }
      >
        <SuccessMessage title={title} description={description} />
      </ScrollingSheetBody>
    </MicroBottomSheetAsModal>
  )
}

function ErrorModal({result: {title, description, button}, onClose}: Props) {
  const dispatch = useAppDispatch()
  const sheet = useRef<MicroBottomSheetRef>(null)

  function onPress() {
    if (button?.deeplink) void dispatch(handleDeepLink(button.deeplink))
    sheet.current?.close()
  }

  return (
    <MicroBottomSheetAsModal
      ref={sheet}
      isVisible
      type="contentHeight"
      testID="purchase_error_sheet"
      onClosed={onClose}
    >
      <ScrollingSheetBody
        buttons={
          <Button variant="secondary" onPress={onPress}>
            {button?.text || 'Хорошо'}
          </Button>
        }
      >
        <Typography font="HeadingM">{title}</Typography>
        <Typography font="BodyL">{description}</Typography>
      </ScrollingSheetBody>
    </MicroBottomSheetAsModal>
  )
}

const {colors, spaces} = TOKENS

export function SuccessMessage({title, description}: Pick<SubscriptionBuyResult, 'title' | 'description'>) {
  return (
    <View style={styles.message}>
      <Svg width={96} height={96}>
        <Circle cx={48} cy={48} r={48} fill={colors.success100} />
        <Circle cx={48} cy={48} r={34} fill={colors.success500} />
        <Path
          d="M34 49l10 10 19-21"
          stroke={colors.g100}
          strokeWidth={6}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
      </Svg>
      <Typography font="HeadingM" style={styles.centred}>
        {title}
      </Typography>
      <Typography font="BodyL" style={styles.centred}>
        {description}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  message: {alignItems: 'center', gap: spaces.m[3], paddingVertical: spaces.m[6]},
  centred: {textAlign: 'center'},
})
