import {useCloseWhenCovered} from '@vandro/rke-navigation/useIsScreenCovered'
import {useAtom} from 'jotai'
import {orderBusyModalAtom} from '~/entities/ke-profile-entity'
import {Button, Popup} from '~/shared/ui/uikit'

/** Tells that a bid came too late: another specialist has taken the order. */
export function OrderBusyModal() {
  const [{isVisible, title, subtitle}, setState] = useAtom(orderBusyModalAtom)
  // The texts stay while the popup slides away.
  const close = () => setState({isVisible: false, title, subtitle})
  useCloseWhenCovered(isVisible, close)
  return (
    <Popup
      fullScreen
      visible={isVisible}
      title={title}
      subtitle={subtitle}
      buttons={
        <Button variant="secondary" onPress={close}>
          Что ж
        </Button>
      }
      onClose={close}
    />
  )
}
