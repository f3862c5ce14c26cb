import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useMount} from '@vandro/hooks'
import {type PrimitiveAtom, useAtom} from 'jotai'
import {View} from 'react-native'
import {createStyleSheet, Switcher, TOKENS, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24ArrowBlockUpSolid} from '~/shared/ui/uikit/icons'
import {PROMOTION_OFFERED} from '../bidDraft'

const WIDGET_STATES: Record<number, string> = {
  [PROMOTION_OFFERED]: 'enabled',
  [-1]: 'limit reached',
  0: 'disabled',
}

interface Props {
  orderId: string
  title: string
  description: string
  status: number
  checkedAtom: PrimitiveAtom<boolean>
}

/** Offers to put the bid above those of others. Its state is reported even where there is nothing to offer. */
export function PromoteBidToggle({orderId, title, description, status, checkedAtom}: Props) {
  const styles = useStyleSheet(styleSheet)
  const [checked, setChecked] = useAtom(checkedAtom)
  const widget = {screen_name: 'BidForm', widget_name: 'BidPromotion', order_id: orderId}
  useMount(() => CommonAnalytics.Shown({...widget, widget_state: WIDGET_STATES[status]}))
  if (status !== PROMOTION_OFFERED) return null

  function toggle(isOn: boolean) {
    CommonAnalytics.Interacted({...widget, interaction_type: isOn ? 'turnOn' : 'turnOff'})
    setChecked(isOn)
  }

  return (
    <View style={styles.block}>
      <Icon24ArrowBlockUpSolid color={TOKENS.colors.purple500} />
      <Switcher
        testID="promote_bid_switch"
        variant="primary"
        label={
          <Typography font="inherit" style={styles.title}>
            {title}
          </Typography>
        }
        subtitle={
          <Typography font="inherit" style={styles.description}>
            {description}
          </Typography>
        }
        labelPosition="start"
        labelStyle={styles.label}
        fullWidth
        checked={checked}
        onChange={toggle}
      />
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, fonts, radii, spaces}, currentBreakpoint}) => ({
  block: {
    flexDirection: 'row',
    gap: spaces[3],
    marginTop: spaces[4],
    backgroundColor: colors.purple100,
    ...(currentBreakpoint === 's'
      ? {borderRadius: radii.m, padding: spaces[3]}
      : {borderRadius: radii.xl, padding: spaces[4]}),
  },
  label: {flex: 1, paddingVertical: 0},
  title: fonts.titleL,
  description: fonts.bodyS,
}))
