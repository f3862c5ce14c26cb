/*
 * Draws the actions of an offer as buttons in a bottom bar and passes a tapped one to the caller.
 * With no action left to show, the whole bar is left out.
 */
import {BottomBar, Button, ButtonsGroup} from '~/shared/ui/uikit'
import type {OfferAction, OfferDescription} from './offerRecords'

interface Props {
  actions: OfferDescription['actions']
  onAction(action: OfferAction): void
  /** The type of the action that is under way. */
  loadingKey?: string
  /**
   * Only 'HORIZONTALLY' gives a row; another value, or none, gives a column.
   */
  orientation?: OfferDescription['actionsStyle']
  showDivider?: boolean
  /** Leaves the secondary buttons out. */
  compact?: boolean
}

/**
 * An action without a style is not secondary, so it looks like a primary one and stays in compact
 * mode.
 */
const isSecondary = ({style}: OfferAction) => style?.toLowerCase() === 'secondary'

export function OfferModalFooter({
  actions,
  onAction,
  loadingKey,
  orientation,
  showDivider = true,
  compact = false,
}: Props) {
  const shown = actions?.filter(action => !(compact && isSecondary(action)))
  if (!shown?.length) return null
  // While an action is under way all the buttons are disabled, but only those of its type show
  // that they load. The divider is hidden by its opacity and so keeps its place.
  return (
    <BottomBar dividerStyle={{opacity: Number(showDivider)}}>
      <ButtonsGroup flexDirection={orientation === 'HORIZONTALLY' ? 'row' : 'column'}>
        {shown.map(action => (
          <Button
            key={`${action.type} ${action.label}`}
            variant={isSecondary(action) ? 'secondary' : 'primaryDark'}
            disabled={!!loadingKey}
            loading={!!loadingKey && action.type === loadingKey}
            onPress={() => onAction(action)}
          >
            {action.label}
          </Button>
        ))}
      </ButtonsGroup>
    </BottomBar>
  )
}
