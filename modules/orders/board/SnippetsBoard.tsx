/*
 * Puts the board together: the list or its skeleton, and over it the pinned header, the snackbar
 * and the time slots. Hooks hold the state of each concern, and this component wires them:
 * scrolling triggers the check for new orders, and announced orders bring up a button in the
 * overlaid header. Pulling the list and pressing that button both withdraw the announcement and
 * start a refresh.
 */
import {useOnFirstRender, usePersistCallback} from '@vandro/hooks'
import {NAVIGATION, type ParamsOf} from '@vandro/rke-navigation'
import {atom, useAtomValue} from 'jotai'
import {useMemo, useState} from 'react'
import {View} from 'react-native'
import {boardSnippetsCountAtom, useBoardOpenAnalytics} from '~/entities/ke-orders-entity'
import {useIASReloader} from '~/modules/stories'
import {ZelkoStandardTimeSlotsModal} from '~/modules/zelko-standard'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {OrdersHeader} from '../header/OrdersHeader'
import {OrdersHeaderOverlayed} from '../header/OrdersHeaderOverlayed'
import {SnippetsList} from './list/SnippetsList'
import {SnippetsListSkeleton} from './list/SnippetsListSkeleton'
import {SnippetRefuseSnackbar} from './snackbar/SnippetRefuseSnackbar'
import {useOrderRefusal} from './snackbar/useOrderRefusal'
import {useSnackbar} from './snackbar/useSnackbar'
import {refreshForNewOrders, refreshOnPull} from './updates/refreshBoard'
import {useNewOrders} from './updates/useNewOrders'
import {useOwnRefresh} from './updates/useOwnRefresh'
import {useReturnToApp} from './updates/useReturnToApp'
import {useBoardScroll} from './useBoardScroll'
import {useFirstLoad} from './useFirstLoad'
import {useIsBoardFocused} from './useIsBoardFocused'
import {useIsSettled} from './useIsSettled'

/**
 * A yes or no instead of the number: going from 5 orders to 6 leaves it true, and the board isn't
 * drawn again for it.
 */
const hasOrdersAtom = atom(get => get(boardSnippetsCountAtom) > 0)

interface Props extends ParamsOf<'OrdersBoard'> {
  tabBarHeight: number
}

/** The list with what lies over it. The list's props keep their identity, so the state here never draws it again. */
export function SnippetsBoard({fromPage, msgType, storyId = '', openTimeslotsModal, tabBarHeight}: Props) {
  const styles = useStyleSheet(styleSheet)
  // Zero until the header inside the list reports its height; the overlaid header takes its offset
  // from it.
  const [headerHeight, setHeaderHeight] = useState(0)
  const hasOrders = useAtomValue(hasOrdersAtom)
  const isFirstLoading = useFirstLoad()
  // The skeleton is for a first load with nothing to show. Orders already at hand appear at once,
  // and a load that ended without any still gets the list.
  const isListShown = hasOrders || !isFirstLoading
  const isSettled = useIsSettled(isListShown)
  const newOrders = useNewOrders()
  // newOrders has to be made first, as the scroll hook takes its check.
  const scroll = useBoardScroll(newOrders.check)
  const snackbar = useSnackbar()
  const onOrderRefuse = useOrderRefusal(snackbar)
  const reloadStories = useIASReloader()

  useOnFirstRender(reloadStories)
  useIsBoardFocused()
  useBoardOpenAnalytics(fromPage, msgType)
  useReturnToApp(newOrders)
  useOwnRefresh(newOrders)

  // The announcement goes before the refresh starts, since the refresh will bring those orders
  // anyway.
  const onPull = usePersistCallback(() => {
    newOrders.reset()
    refreshOnPull()
    reloadStories()
  })

  // Unlike a pull, the button can be pressed far down the list, so the list is first taken to the
  // top, where the new orders will be.
  const showNewOrders = usePersistCallback(() => {
    scroll.scrollToTop()
    newOrders.reset()
    refreshForNewOrders()
  })

  // The same element is kept until one of the three values changes. setHeaderHeight isn't listed
  // because React never changes a state setter.
  const header = useMemo(
    () => (
      <OrdersHeader
        storyId={storyId}
        isSettled={isSettled}
        openStandardTimeslotsModal={openTimeslotsModal}
        setHeaderHeight={setHeaderHeight}
      />
    ),
    [storyId, isSettled, openTimeslotsModal],
  )

  return (
    <View testID={NAVIGATION.OrdersList} style={styles.screen}>
      {isSettled && (
        <OrdersHeaderOverlayed
          scrollOffset={scroll.offset}
          headerHeightOffset={headerHeight}
          isUpdateBoardButtonVisible={newOrders.areAnnounced}
          onUpdateBoardButtonPress={showNewOrders}
        />
      )}
      {isListShown ? (
        <SnippetsList
          snippetsListRef={scroll.listRef}
          header={header}
          tabBarHeigth={tabBarHeight}
          isFirstLoading={isFirstLoading}
          drawsAhead={isSettled}
          onScroll={scroll.onScroll}
          onRefresh={onPull}
          onOrderRefuse={onOrderRefuse}
        />
      ) : (
        <SnippetsListSkeleton />
      )}
      <SnippetRefuseSnackbar
        snackbarConfig={snackbar.snackbarConfig}
        setSnackbarConfig={snackbar.setSnackbarConfig}
        forwardSnackbarRef={snackbar.snackbarRef}
        additionalTabBarPadding={tabBarHeight}
      />
      <ZelkoStandardTimeSlotsModal />
    </View>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  screen: {flex: 1, overflow: 'hidden', backgroundColor: theme.colors.g200},
}))
