/*
 * Draws the body of a form: an error screen with a retry, the current step, or a loader laid over
 * that step. All its data comes from useKeForm, so a KeFormProvider has to stand above. Step
 * chooses the scroll view for a page or a sheet, and when its elements change or a submit ends, it
 * scrolls to an element with an error or back to the top.
 */
import {useDeferredTrue, usePersistCallback} from '@vandro/hooks'
import {useEffect} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {Button, MicroBottomSheetScrollView, TOKENS, UnknownError, Vibro} from '~/shared/ui/uikit'
import {AnimatedDots} from '~/shared/ui/uikit-rke'
import {KEFORM_SCROLLVIEW_LOCATOR} from '../locators'
import type {KEFormBaseElement} from '../protocol/elementRecords'
import {findElementWithErrorId, hasAddressMap, isAnyErrorInElements} from '../values/elementTree'
import {ElementList, useKeForm, useScrollToView} from './formContext'
import {MODAL_PADDINGS, PAGE_PADDINGS} from './paddings'

const LONG_LOADING_MS = 3000
/**
 * Handed to scrollToView as pointsAbove: a field measured at y = 300 is scrolled to 290, one at y
 * = 4 to 0, as the target is never negative.
 */
const SPACE_ABOVE_ERROR = 10

export function KeFormBody() {
  const {data, error, refetch, isLoading, isSubmitting, isClusterLoading, isPage, stepKey} = useKeForm()
  // The first load shows the loader at once, while a submit or a cluster change has to pass the
  // deferral.
  const isLongLoading = useDeferredTrue(isSubmitting || isClusterLoading, {ms: LONG_LOADING_MS}) || isLoading

  // An error wins even over data that is already there.
  if (error || (!data && !isLongLoading)) {
    return (
      <UnknownError
        style={styles.paper}
        image="tv"
        title="Что-то сломалось..."
        helpText={'Не удалось загрузить форму.\n Попробуйте еще раз.'}
      >
        <Button variant="primaryDark" size="s" onPress={() => refetch()}>
          Обновить
        </Button>
      </UnknownError>
    )
  }

  // The step stays under the loader: a request that fails must find what was entered still there.
  return (
    <View style={isPage ? styles.paper : styles.fill}>
      {data?.step && <Step key={stepKey} elements={data.step.elements} />}
      {isLongLoading && (
        <View testID="keform_loader" style={[styles.paper, styles.loader]}>
          <AnimatedDots size="large" />
        </View>
      )}
    </View>
  )
}

function Step({elements}: {elements: KEFormBaseElement[]}) {
  const {isPage, isSubmitting, step, scrollViewRef, listRef, onScrollViewLayout} = useKeForm()
  const scrollToView = useScrollToView()

  // The effect below depends on this function, so its identity has to last: a new one on each
  // drawing would scroll the form under the user's hands.
  const showErrors = usePersistCallback((shown: KEFormBaseElement[]) => {
    const name = findElementWithErrorId(shown)
    if (name === undefined) scrollViewRef.current?.scrollTo({y: 0})
    else scrollToView(step.refs.get(name), SPACE_ABOVE_ERROR)
    if (isAnyErrorInElements(shown)) Vibro.play('error')
  })
  // The cache may hand back the very same elements after a submit that changed nothing. The change
  // of isSubmitting to false runs this again, so the same errors are still shown.
  useEffect(() => {
    if (!isSubmitting) showErrors(elements)
  }, [elements, isSubmitting, showErrors])

  // Shared by both scroll views. The inner view must not be collapsed, or measureLayout would have
  // nothing native to measure against.
  const scrolling = {
    ref: scrollViewRef,
    onLayout: onScrollViewLayout,
    style: styles.fill,
    contentContainerStyle: styles.atLeastFull,
    scrollEnabled: !hasAddressMap(elements),
    keyboardShouldPersistTaps: 'handled',
    children: (
      <View
        ref={listRef}
        collapsable={false}
        style={[
          styles.atLeastFull,
          isPage ? PAGE_PADDINGS : MODAL_PADDINGS,
          // What is changed after the step has left would be lost when the answer comes.
          isSubmitting && styles.untouchable,
        ]}
      >
        <ElementList elements={elements} isPageVariant={isPage} />
      </View>
    ),
  } as const

  if (isPage) return <ScrollView {...scrolling} testID={KEFORM_SCROLLVIEW_LOCATOR} />
  return <MicroBottomSheetScrollView {...scrolling} automaticallyAdjustKeyboardInsets />
}

const styles = StyleSheet.create({
  fill: {flex: 1},
  atLeastFull: {flexGrow: 1},
  untouchable: {pointerEvents: 'none'},
  paper: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: TOKENS.radius.xl,
    borderTopRightRadius: TOKENS.radius.xl,
    backgroundColor: TOKENS.colors.g100,
  },
  loader: {position: 'absolute', inset: 0, paddingTop: 200, alignItems: 'center'},
})
