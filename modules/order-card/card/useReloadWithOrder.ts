import {useUpdateEffect} from '@vandro/hooks'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {createOrderDetailSelector} from '~/entities/order'

/** For what a card asks apart from its order: the client may have changed or paid it too. */
export function useReloadWithOrder(
  orderId: string,
  {refetch}: {refetch(options: {cancelRefetch: boolean}): unknown},
) {
  const isReloading = useAppSelector(state =>
    Boolean(createOrderDetailSelector(orderId)(state)?.orderIsLoadingSilently),
  )
  useUpdateEffect(() => void (isReloading && refetch({cancelRefetch: false})), [isReloading])
}
