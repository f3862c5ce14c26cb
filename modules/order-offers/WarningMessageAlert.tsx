/*
 * Turns an optional warning into the kit's warning block with an icon, so that callers can pass
 * the text on unchecked.
 */
import {InfoBlock} from '~/shared/ui/uikit'
import {Icon24Info} from '~/shared/ui/uikit/icons'

/** Draws nothing without a text. */
export function WarningMessageAlert({
  warningMessage,
  inverted,
}: {
  warningMessage?: string | null
  inverted?: boolean
}) {
  if (!warningMessage) return null
  return (
    <InfoBlock variant="warning" inverted={inverted} icon={<Icon24Info />}>
      {warningMessage}
    </InfoBlock>
  )
}
