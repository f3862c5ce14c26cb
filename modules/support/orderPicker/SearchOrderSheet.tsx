/*
 * Shows a bottom sheet in which an order is searched for, chosen and sent to the support chat. The
 * typed text reaches useSearchOrders after a pause, and the view state that comes back decides
 * between the list, a loader and a notice. Visibility and routeMessageId come from the store,
 * while the text and the choice live in the component. A successful send hides the sheet through
 * the same close as a dismissal.
 */
import {useDebounce, useMount, usePersistCallback, useWriteOnce} from '@vandro/hooks'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {setSearchOrderSheetVisible} from '@vandro/ke-common/store/shutters'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {useState} from 'react'
import {Pressable, StyleSheet, View} from 'react-native'
import {useCallSupportChatScenarioAction} from '~/libs/chat-widget'
import type {ChatProps} from '~/libs/chat-widget-core'
import {ORDER_PICKED_ACTION} from '~/modules/messenger'
import {keyboard} from '~/platform/keyboard'
import {
  BottomBar,
  Button,
  EmptyState,
  Icon48BookmarkAsPng,
  Icon48SearchAsPng,
  Image,
  Input,
  Loader,
  MicroBottomSheetAsModal,
  SadManImage,
  showAlert,
  TOKENS,
} from '~/shared/ui/uikit'
import {Icon24Search} from '~/shared/ui/uikit/icons'
import {KeyboardAvoidingView} from '~/shared/ui/uikit-rke'
import {OrderList} from './OrderList'
import {useSendOrderIdToSupportChatMutation} from './orderPicker.generated'
import {useSearchOrders} from './useSearchOrders'

/**
 * Typing "кран" with less than a second between the letters starts one search instead of four.
 */
const SEARCH_DELAY_MS = 1000

/** Lets the specialist tell support which order a question is about. It keeps its search and choice while it is closed. */
export function SearchOrderSheet({chatProps, prepId}: {chatProps: ChatProps; prepId: string}) {
  const dispatch = useAppDispatch()
  const {isVisible, routeMessageId} = useAppSelector(state => state.shutters.searchOrderSheet)
  const [inputText, setInputText] = useState('')
  // The raw choice, from which selectedOrderId is derived on each render. With "5" chosen, a
  // search that finds orders 1 and 2 gives null and disables the button; once the text is cleared
  // and order 5 is listed again, it is selected again.
  const [chosenId, setChosenId] = useState<string | null>(null)
  // The query is enabled by isVisible, so a closed sheet does not start one by itself. What
  // remains in list, the orders and isFetchingNextPage, is spread into OrderList as props.
  const {viewState, refetch, fetchNextPage, ...list} = useSearchOrders(
    prepId,
    useDebounce(inputText, SEARCH_DELAY_MS),
    isVisible,
  )
  // What a search has hidden is neither sent nor lost: it is there again with its row.
  const selectedOrderId = list.orders.some(({id}) => id === chosenId) ? chosenId : null
  const {mutate: callScenarioAction} = useCallSupportChatScenarioAction(chatProps)

  const close = () => void dispatch(setSearchOrderSheetVisible(false))
  // Returns close as the cleanup, so that the stored flag does not outlive the sheet and open it
  // at the next mount.
  useMount(() => close)

  // The memoized rows need the same function on each render. A second press on the chosen row
  // clears the choice.
  const toggleSelection = usePersistCallback((orderId: string) => {
    setChosenId(chosen => (chosen === orderId ? null : orderId))
    keyboard.dismiss()
  })

  const [send, isSending] = useWriteOnce(async () => {
    // The button is disabled without a choice; the check also narrows the id to a string for the
    // calls below.
    if (!selectedOrderId) return
    try {
      // With a routeMessageId the order goes out as an action on that message, otherwise as a
      // mutation of its own. Only the mutation is awaited, so in the first case the sheet closes
      // without waiting for an answer.
      if (routeMessageId)
        callScenarioAction({
          messageId: routeMessageId,
          messengerId: chatProps.relValue,
          actionId: ORDER_PICKED_ACTION,
          targetId: selectedOrderId,
        })
      else await useSendOrderIdToSupportChatMutation.fetcher({prepId, orderId: selectedOrderId})()
      // A rejected mutation skips this, so the sheet stays open with its choice and the button can
      // be pressed again.
      close()
    } catch (error) {
      // The end of a session gets no alert here, the same rule that useSearchOrders follows for
      // failed loads.
      if (isEndOfSession(error)) return
      showAlert({
        title: 'Ошибка',
        message: 'Не удалось отправить заказ в чат. Пожалуйста, попробуйте позже.',
        withCancelButton: false,
      })
    }
  })

  // The input stays mounted while loading, or it would lose focus in the middle of typing, and
  // after a fruitless search, so that the text can be changed. onClosed carries a dismissal made
  // on the sheet itself back to the store.
  return (
    <MicroBottomSheetAsModal isVisible={isVisible} testID="support_order_sheet" onClosed={close}>
      <KeyboardAvoidingView behavior="padding">
        {viewState !== 'empty' && viewState !== 'error' && (
          <View style={styles.search}>
            <Input
              leading={<Icon24Search color={TOKENS.colors.g500} />}
              placeholder="Какой заказ ищете?"
              value={inputText}
              onChangeText={setInputText}
            />
          </View>
        )}
        {viewState === 'list' ? (
          <>
            <OrderList
              {...list}
              selectedOrderId={selectedOrderId}
              toggleSelection={toggleSelection}
              onEndReached={fetchNextPage}
            />
            <BottomBar>
              <Button
                variant="primaryDark"
                loading={isSending}
                disabled={!selectedOrderId || isSending}
                onPress={() => send()}
              >
                Выбрать заказ
              </Button>
            </BottomBar>
          </>
        ) : (
          <Pressable accessible={false} style={styles.centre} onPress={keyboard.dismiss}>
            {viewState === 'loading' ? (
              <Loader color="g300" />
            ) : (
              <OrdersListEmptyState viewState={viewState} onPress={viewState === 'error' ? refetch : close} />
            )}
          </Pressable>
        )}
      </KeyboardAvoidingView>
    </MicroBottomSheetAsModal>
  )
}

/**
 * The keys are the view states other than 'loading' and 'list', so the compiler reports a new
 * state that has no texts here. A fruitless search has no button, as the way on is the input
 * above.
 */
const EMPTY_STATES = {
  emptySearch: {
    picture: Icon48SearchAsPng,
    title: 'Не нашли заказов по вашему запросу',
    subtitle: 'Попробуйте сформулировать поисковый запрос по-другому',
    button: null,
  },
  error: {
    picture: SadManImage,
    title: 'Не получилось загрузить список заказов',
    subtitle: 'Попробуйте ещё раз',
    button: 'Загрузить ещё раз',
  },
  empty: {
    picture: Icon48BookmarkAsPng,
    title: 'У вас ещё не было заказов',
    subtitle: null,
    button: 'Закрыть',
  },
}

/**
 * onPress is refetch for 'error' and close for the other two, of which only 'empty' shows a
 * button.
 */
function OrdersListEmptyState({viewState, onPress}: {viewState: keyof typeof EMPTY_STATES; onPress(): void}) {
  const {picture, title, subtitle, button} = EMPTY_STATES[viewState]
  return (
    <EmptyState
      image={<Image source={picture} resizeMode="contain" style={styles.picture} />}
      title={title}
      subtitle={subtitle}
      buttons={
        !!button && (
          <Button variant="secondary" size="m" style={styles.button} onPress={onPress}>
            {button}
          </Button>
        )
      }
    />
  )
}

/**
 * centre fills the space around the loader or notice, so that a touch there hides the keyboard.
 */
const styles = StyleSheet.create({
  search: {paddingHorizontal: TOKENS.grid.containerHorizontalContent, paddingBottom: 16},
  centre: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  picture: {width: 72, height: 72},
  button: {minWidth: 175, alignSelf: 'center'},
})
