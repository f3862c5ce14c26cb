import {useMount, usePersistCallback} from '@vandro/hooks'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {showSnackbar} from '@vandro/ke-common/store/snackbarQueue'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {NAVIGATION, rkeNavigation, useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {useCallback, useRef} from 'react'
import {Image, ScrollView, StyleSheet, View} from 'react-native'
import {NavigationBarPlaceholder} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {ScreenRoot} from '~/shared/ui/uikit/layout/ScreenRoot'
import {AddFab, CustomActivityIndicator, R, Text} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import type {BidTemplate} from './mobileMethods'
import {TemplateAnalytics} from './TemplateAnalytics'
import {type ClosableRow, TemplateSwipeableRow} from './TemplateSwipeableRow'
import {deleteOrderBidTemplate, getOrderBidTemplates} from './templateThunks'

const tags = [DomainEnum.KE_ORDER_TEMPLATE]

export function OrderBidTemplatesScreen() {
  const dispatch = useAppDispatch()
  const navigation = useRkeNavigation()
  const {orderId, initialTemplateId} = useRkeRoute<'orderBidTemplatesScreen'>().params ?? {}
  const data = useAppSelector(state => state.ordersBoard.bidTemplateData)
  const isLoading = useAppSelector(state => state.ordersBoard.isLoadingBidTemplates)

  // At most one row stands open.
  const focusedRow = useRef<ClosableRow>(null)
  const focusRow = useCallback((row: ClosableRow | null) => {
    if (focusedRow.current !== row) focusedRow.current?.close()
    focusedRow.current = row
  }, [])

  const edit = usePersistCallback((template: BidTemplate) => {
    TemplateAnalytics.TemplateEdit({template_name: template.name, order_id: orderId})
    rkeNavigation.goTo(NAVIGATION.OrderBidTemplateEdit, {orderId, template})
  })

  const remove = usePersistCallback((template: BidTemplate) => {
    TemplateAnalytics.TemplateDelete({template_name: template.name, order_id: orderId})
    return dispatch(deleteOrderBidTemplate(template))
  })

  useMount(() => {
    void dispatch(async (_dispatch, getState) => {
      await dispatch(getOrderBidTemplates())
      if (!initialTemplateId || !navigation.isFocused()) return
      const templates = getState().ordersBoard.bidTemplateData?.templates
      const linked = templates?.find(({id}) => String(id) === String(initialTemplateId))
      if (linked) edit(linked)
      else logger.warn({msgData: {initialTemplateId}, tags}, 'Missing template for template id.')
    })
  })

  function create() {
    focusRow(null)
    if (!data) {
      logger.warn(
        {tags},
        `${LogTags.Templates} Attempt to enter template's screen without fetched templates.`,
      )
      // Who has called the retry off would else press in vain.
      void dispatch(getOrderBidTemplates())
      return
    }
    TemplateAnalytics.TemplateNew({order_id: orderId})
    if (data.limit.value > data.templates.length)
      rkeNavigation.goTo(NAVIGATION.OrderBidTemplateEdit, {orderId})
    else dispatch(showSnackbar(data.limit.reachedMessage, {hideTimer: true}))
  }

  return (
    <ScreenRoot style={styles.screen}>
      <NavigationBarPlaceholder />
      {isLoading && <CustomActivityIndicator />}
      {data &&
        (data.templates.length > 0 || isLoading ? (
          <ScrollView>
            {data.templates.map((template, index) => (
              <TemplateSwipeableRow
                key={template.id}
                template={template}
                isLast={index === data.templates.length - 1}
                onEdit={edit}
                onDelete={remove}
                onFocused={focusRow}
              />
            ))}
            <BottomFrame />
          </ScrollView>
        ) : (
          <EmptyTemplatesList />
        ))}
      {!isLoading && (
        <AddFab testID="add_template_button" accessibilityLabel="Создать шаблон" onPress={create} />
      )}
    </ScreenRoot>
  )
}

function EmptyTemplatesList() {
  return (
    <View style={styles.empty}>
      <Image source={R.images.chat} />
      <Text muted style={styles.emptyText}>
        Чтобы быстро откликаться на заказы, создайте шаблон предложения клиенту
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {backgroundColor: COLORS.g200},
  empty: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  emptyText: {marginTop: 20, marginHorizontal: 20, textAlign: 'center'},
})
