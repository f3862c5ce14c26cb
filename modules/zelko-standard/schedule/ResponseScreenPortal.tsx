/*
 * Shows the answer stored in `responseScreenDataAtom` as a sheet, and nothing while the atom is
 * null. The button closes this route and the schedule's, clears the atom and then follows the
 * answer's link. Closing the sheet in another way reaches the schedule through `onClosed`. Missing
 * texts fall back to fixed ones, except for the description, which is left out.
 */
import {createPortal, rkeNavigation, useCloseOwnRoute} from '@vandro/rke-navigation'
import {tryOpenLink} from '@vandro/utils-rn'
import {useAtom} from 'jotai'
import Svg, {Circle, Path, Rect} from 'react-native-svg'
import {RouteSheet} from '~/shared/route-sheet'
import {
  BottomBar,
  Button,
  createStyleSheet,
  MicroBottomSheetScrollView,
  Typography,
  useStyleSheet,
  useTheme,
} from '~/shared/ui/uikit'
import {ZELKO_STANDARD_TIME_SLOTS, ZELKO_STANDART_RESPONSE_SCREEN} from '../portalNames'
import {responseScreenDataAtom} from './scheduleAtoms'

const closeSchedule = () => rkeNavigation.closePortal(ZELKO_STANDARD_TIME_SLOTS)

/** What the server says to a saved schedule. However it is left, the schedule's sheet goes with it. */
function ResponseScreen() {
  const styles = useStyleSheet(styleSheet)
  const [response, setResponse] = useAtom(responseScreenDataAtom)
  const closeRoute = useCloseOwnRoute()
  // This has to stay below the hooks: the atom turns null while the screen is mounted, and React
  // needs the same hooks on each render.
  if (!response) return null
  const {title, description, button} = response

  // `button` was taken from `response` during the render, so the link is still at hand after the
  // atom has been cleared.
  function leadOn() {
    closeRoute()
    closeSchedule()
    setResponse(null)
    tryOpenLink(button?.deeplink)
  }

  return (
    <RouteSheet type="contentHeight" onClosed={closeSchedule}>
      <MicroBottomSheetScrollView contentContainerStyle={styles.content}>
        <TickedCalendar />
        <Typography font="HeadingM">{title ?? 'Готово'}</Typography>
        {!!description && (
          <Typography font="BodyL" color="textSecondary">
            {description}
          </Typography>
        )}
      </MicroBottomSheetScrollView>
      <BottomBar useDivider={false}>
        <Button variant="primaryDark" onPress={leadOn}>
          {button?.text ?? 'Перейти к заказам'}
        </Button>
      </BottomBar>
    </RouteSheet>
  )
}

/**
 * Stroke width, caps and joins are set once on `Svg` and inherited by the shapes. The circle comes
 * after the calendar in order to cover its corner; its edge, 73 + 21 plus half of the stroke, ends
 * exactly at 96.
 */
function TickedCalendar() {
  const {colors} = useTheme()
  return (
    <Svg
      width={96}
      height={96}
      viewBox="0 0 96 96"
      fill="none"
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      <Rect x={6} y={14} width={72} height={66} rx={14} stroke={colors.g500} />
      <Path d="M6 34h72M26 6v14M58 6v14M22 49h6M39 49h6M22 64h6M39 64h6" stroke={colors.g500} />
      <Circle cx={73} cy={73} r={21} fill={colors.success} stroke={colors.g100} />
      <Path d="m64 73 7 7 12-13" stroke={colors.g100} />
    </Svg>
  )
}

export const ResponseScreenPortal = createPortal(ZELKO_STANDART_RESPONSE_SCREEN, ResponseScreen)

const styleSheet = createStyleSheet(({theme: {grids, spaces}}) => ({
  content: {gap: spaces[4], paddingHorizontal: grids.containerHorizontalContent, paddingVertical: spaces[4]},
}))
