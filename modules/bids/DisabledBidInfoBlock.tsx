import {usePersistCallback} from '@vandro/hooks'
import {handleButtonAction} from '@vandro/ke-common/store/handleButtonAction'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {NAVIGATION} from '@vandro/rke-navigation'
import {tryOpenLink} from '@vandro/utils-rn'
import {useEffect} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {
  type DisabledBid,
  getOrder,
  OrderAnalytics,
  OrderGetterSourceScreen,
  type TextPart,
} from '~/entities/order'
import {
  BottomBar,
  Button,
  createStyleSheet,
  TextAction,
  Typography,
  useStyleSheet,
  useTheme,
} from '~/shared/ui/uikit'

const BACKGROUNDS: Record<string, 'warning100' | 'error100' | 'accentPurpleBackground'> = {
  '#ffe5be': 'warning100',
  '#ffd9de': 'error100',
  purple: 'accentPurpleBackground',
}

interface Props extends DisabledBid {
  orderId?: string
  /** Told how much of the screen the panel covers, and 0 when it goes. */
  getHeight?(height: number): void
}

/** Lies over the bottom of a screen and says why the order can't be answered. */
export function DisabledBidInfoBlock({
  type,
  title,
  extraText,
  button,
  background = '',
  orderId,
  getHeight,
}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors, radii} = useTheme()
  const dispatch = useAppDispatch()

  const report = usePersistCallback((height: number) => getHeight?.(height))
  useEffect(() => () => report(0), [report])

  function reload() {
    if (!orderId) return
    void dispatch(
      getOrder({orderId, showLoadingState: true, sourceScreen: OrderGetterSourceScreen.ORDER_SCREEN}),
    )
  }

  function press() {
    OrderAnalytics.OrderOverlayClick({order_id: orderId, overlay_type: type})
    if (button) dispatch(handleButtonAction(button, {fromPage: NAVIGATION.OrderDetails, onSuccess: reload}))
  }

  return (
    <BottomBar
      testID="disabled_bid_info"
      outOfFlow
      useDivider={false}
      style={[styles.panel, {backgroundColor: colors[BACKGROUNDS[background.toLowerCase()] ?? 'g100']}]}
      onLayout={({nativeEvent: {layout}}) => report(layout.height - radii.xxl)}
    >
      <Parts parts={title} font="HeadingM" style={styles.title} />
      <Parts parts={extraText} font="BodyL" style={styles.body} />
      {button && (
        <BottomBar style={styles.buttonBar}>
          <Button variant="primaryDark" onPress={press}>
            {button.text}
          </Button>
        </BottomBar>
      )}
    </BottomBar>
  )
}

function Parts({
  parts,
  font,
  style,
}: {
  parts?: TextPart[]
  font: 'HeadingM' | 'BodyL'
  style: StyleProp<ViewStyle>
}) {
  if (!parts) return null
  return (
    <View style={style}>
      {parts.map(({type, text, href = ''}, index) => {
        const key = `${text}${index}`
        if (type === 'text')
          return (
            <Typography key={key} font={font}>
              {text}
            </Typography>
          )
        if (type !== 'link') return null
        return (
          <TextAction key={key} variant="link" onPress={() => tryOpenLink(href)}>
            {text}
          </TextAction>
        )
      })}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {radii, shadows, spaces}}) => ({
  panel: {
    ...shadows.cardLL,
    paddingTop: spaces[10],
    borderTopLeftRadius: radii.xxl,
    borderTopRightRadius: radii.xxl,
  },
  title: {alignItems: 'flex-start', marginBottom: spaces[4]},
  body: {alignItems: 'flex-start', marginBottom: spaces[6]},
  buttonBar: {paddingHorizontal: 0, paddingBottom: 0},
}))
