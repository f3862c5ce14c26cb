/*
 * Shows a message's routes as rows with a label and an optional icon, and sends the chosen one
 * through the chat context. One useWriteOnce guards the rows together, and the component keeps no
 * state that would show a call under way.
 */
import {useWriteOnce} from '@vandro/hooks'
import {noop} from '@vandro/utils'
import {Pressable} from 'react-native'
import {type EnrichedMessage, type MessageAction, useChatContext} from '~/libs/chat-widget-core'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24ArrowLeft, Icon24ChevronRight, type SizedIcon} from '~/shared/ui/uikit/icons'
import {Typography} from '../primitives/Typography'

const ICONS: Record<string, SizedIcon> = {ARROW_RIGHT: Icon24ChevronRight, ARROW_LEFT_SOLID: Icon24ArrowLeft}

const STEP_BACK_ID = 'step-back'

/** The choices that the support bot offers under its message. It hears of one at a time. */
export function RouteButtons({message}: {message: EnrichedMessage}) {
  const styles = useStyleSheet(styleSheet)
  const {onCallSupportChatScenarioAction, onMessageAction} = useChatContext()

  const [choose] = useWriteOnce(async (route: MessageAction) => {
    // Scenario routes are called by message and route id with their target, and the others run as
    // ordinary message actions. A null target is passed as undefined.
    const call =
      route.type === 'route'
        ? onCallSupportChatScenarioAction(message._id, route._id, route.externalTargetId ?? undefined)
        : onMessageAction(route, message._id)
    // The engine has told the host of a failure already.
    await call.catch(noop)
  })

  return message.routes?.map(route => {
    // A name that isn't in ICONS gives undefined, and the row is drawn without an icon.
    const RouteIcon = ICONS[route.icon?.name ?? '']
    const isStepBack = route._id === STEP_BACK_ID
    return (
      <Pressable
        key={route._id}
        role="button"
        style={[
          styles.row,
          isStepBack && styles.stepBack,
          route.icon?.position === 'LEFT' && styles.iconFirst,
        ]}
        onPress={() => choose(route)}
      >
        <Typography font="BodyMSemiBold" color="g500" style={styles.label}>
          {route.label}
        </Typography>
        {RouteIcon && <RouteIcon />}
      </Pressable>
    )
  })
}

/**
 * iconFirst reverses the row because the icon comes after the label in the markup; flex-end is
 * then the left edge.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  row: {
    width: '100%',
    minHeight: 48,
    marginTop: 4,
    paddingVertical: 8,
    paddingLeft: 12,
    paddingRight: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: radii.l,
    backgroundColor: colors.g200,
  },
  stepBack: {width: 'auto', marginTop: 12},
  iconFirst: {flexDirection: 'row-reverse', justifyContent: 'flex-end', gap: spaces[2]},
  label: {flexGrow: 1, flexShrink: 1},
}))
