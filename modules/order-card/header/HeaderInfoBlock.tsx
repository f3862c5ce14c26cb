/*
 * Shows a notice sent by the server, with an optional button that follows a deeplink. One
 * description of the widget is shared by both analytics events, so a showing and a press can be
 * matched by type and order.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useMount} from '@vandro/hooks'
import {upperSnakeCaseToCamelCase} from '@vandro/utils'
import {tryOpenLink} from '@vandro/utils-rn'
import type {OrderBanner} from '~/entities/order'
import {InfoBlock, TextAction, useTheme} from '~/shared/ui/uikit'
import {Icon} from '~/shared/ui/uikit/icons'

/**
 * A variant from the server outside this list becomes undefined, and the block is drawn without
 * one.
 */
const TINTED_VARIANTS = ['error', 'success', 'warning'] as const

/** The server's notice above an order's title. */
export function HeaderInfoBlock({data, orderId}: {data: OrderBanner; orderId: string}) {
  const {spaces} = useTheme()
  const {title, caption, icon, button} = data
  const widget = {
    screen_name: 'OrderDetailsScreen',
    widget_name: `info-block-${data.type}`,
    widget_state_extra: JSON.stringify({order_id: orderId}),
  }

  // Runs once per mount, so new data arriving in the same notice is not reported again.
  useMount(() => {
    if (caption) CommonAnalytics.Shown(widget)
  })

  // The press is reported before the link is tried, so it counts even if the link cannot be
  // opened.
  function follow(deeplink: string) {
    CommonAnalytics.Interacted({...widget, interaction_type: 'click-action'})
    tryOpenLink(deeplink)
  }

  // Either text is enough to draw the block; an icon or a button alone is not.
  if (!caption && !title) return null
  return (
    <InfoBlock
      title={title}
      variant={TINTED_VARIANTS.find(variant => variant === data.variant)}
      icon={!!icon && <Icon name={upperSnakeCaseToCamelCase(icon)} size={24} />}
      action={button && <TextAction onPress={() => follow(button.deeplink)}>{button.label}</TextAction>}
      style={{marginBottom: spaces[2]}}
    >
      {caption}
    </InfoBlock>
  )
}
