import {useOnFirstRender} from '@vandro/hooks'
import type {KeSearchEmptyStateView} from '@vandro/network/schema.generated'
import {StyleSheet} from 'react-native'
import {BoardType, KeBoardEmptyStateSupportedActions} from '~/entities/ke-orders-entity'
import {Button, EmptyState} from '~/shared/ui/uikit'
import {EmptyStatePicture} from './EmptyStatePicture'
import {reportEmptyStateClick, reportEmptyStateShown} from './emptyStateAnalytics'

export interface OrdersBoardEmptyStateProps {
  data: KeSearchEmptyStateView
  hideImage?: boolean
  /** Without it there is no button. */
  actionsHandler?(view: KeSearchEmptyStateView): void
  boardType?: BoardType
}

/** What the server shows in place of the orders that it hasn't found. */
export function OrdersBoardEmptyState({
  data,
  hideImage,
  actionsHandler,
  boardType = BoardType.NEW,
}: OrdersBoardEmptyStateProps) {
  const {title, description, imageKey, button} = data
  const isSupported = KeBoardEmptyStateSupportedActions.some(action => action === button?.actionType)

  useOnFirstRender(() => reportEmptyStateShown(data, boardType, actionsHandler ? button?.label : ''))

  function act() {
    reportEmptyStateClick(data, boardType)
    actionsHandler?.(data)
  }

  return (
    <EmptyState
      withBackground={false}
      image={!hideImage && <EmptyStatePicture imageKey={imageKey} />}
      title={title}
      subtitle={description}
      buttons={
        isSupported &&
        actionsHandler && (
          <Button variant="primaryDark" size="s" style={styles.button} onPress={act}>
            {button?.label}
          </Button>
        )
      }
    />
  )
}

const styles = StyleSheet.create({button: {alignSelf: 'center'}})
