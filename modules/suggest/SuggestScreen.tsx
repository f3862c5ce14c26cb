/*
 * Lets the user pick items from a list and hands the picked ones to the opener's handleResult. The
 * route's params set the rules: single or multiple choice, a limit, and whether a reset is
 * offered. useSuggestList supplies the list and the search, useSuggestHeader draws the header from
 * them, and the helpers in choice work out what a tap does and which rows to show. The choice is
 * kept here until the submit button is pressed, so leaving any other way reports nothing.
 */
import {usePersistCallback} from '@vandro/hooks'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {showSnackbar} from '@vandro/ke-common/store/snackbarQueue'
import {useGoBackIfCurrent, useRkeRoute} from '@vandro/rke-navigation'
import {located, plural} from '@vandro/utils'
import {IS_IOS} from '@vandro/utils-rn'
import {useRef, useState} from 'react'
import {Animated, FlatList, View} from 'react-native'
import {type SuggestItem, SuggestItemTypes} from '~/entities/suggest'
import {keyboard} from '~/platform/keyboard'
import {LoadFailure} from '~/shared/errors'
import {createStyleSheet, showAlert, useStyleSheet} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {
  CONSTRAINTS,
  CustomActivityIndicator,
  KeyboardAvoidingView,
  NativeButton,
  NativeButtonSize,
  Text,
} from '~/shared/ui/uikit-rke'
import {asChosen, choiceAfterTap, getDisplayObjects, unfolded} from './choice'
import {SuggestRow} from './SuggestRow'
import {useSuggestHeader} from './useSuggestHeader'
import {useSuggestList} from './useSuggestList'

const SUBMIT_LOCATOR = 'submit_button'

/** The specialist chooses from a list that the opener supplies, and whose meaning only the opener knows. */
export function SuggestScreen() {
  const styles = useStyleSheet(styleSheet)
  const params = useRkeRoute<'suggest'>().params ?? {}
  const {isSingleChoice = false, isDeleteEnabled = true, multiChoiceLimit: limit = 0} = params
  const dispatch = useAppDispatch()
  const goBack = useGoBackIfCurrent()
  // The opener's items are read once, at the first render; later changes of the params don't
  // replace the user's choice.
  const [chosen, setChosen] = useState<SuggestItem[]>(() => asChosen(params.initialSelectedItems ?? []))
  // What isn't named here goes on to the header as it is.
  const {list, isLoading, reload, onGroupPressed, ...searching} = useSuggestList(params)

  // Asks first, since a reset drops the whole choice. The header and the list's own button share
  // this.
  const askToReset = usePersistCallback(() =>
    showAlert({
      title: '',
      message: 'Сбросить фильтр?',
      positiveButtonText: 'Сбросить',
      onPressPositiveButton: () => setChosen([]),
    }),
  )
  const {topRowShown, startSearching} = useSuggestHeader(params, {
    ...searching,
    onReset: isDeleteEnabled && chosen.length > 0 ? askToReset : undefined,
  })
  // At 0 the screen is pulled up by the height of a navigation bar, at 1 it sits in place, and at
  // 0.5 it is half a bar up.
  const marginTop = topRowShown.interpolate({
    inputRange: [0, 1],
    outputRange: [-CONSTRAINTS.NAVIGATION_BAR_HEIGHT, 0],
  })

  // SuggestRow ignores a changed onPress, so this one must keep its identity and still see the
  // current choice. A plain closure would leave undrawn rows working with an old one.
  const onRowPress = usePersistCallback((item: SuggestItem) => {
    // A group is passed to the list's own handler and never enters the choice.
    if (item.type === SuggestItemTypes.GROUP) return onGroupPressed(item)
    if (IS_IOS) keyboard.dismiss()
    const choice = choiceAfterTap(chosen, item, params)
    // No result means that the tap was refused, and the snackbar names the limit. An empty array
    // is truthy, so unticking the last item still goes through.
    if (choice) setChosen(choice)
    else
      dispatch(
        showSnackbar(`Выберите не более ${limit} ${plural(limit, 'пункта', 'пунктов', 'пунктов')}`, {
          hideTimer: true,
        }),
      )
  })

  // A ref changes at once, so a quick second tap can't go back twice or deliver the result twice.
  const isSubmitted = useRef(false)
  function submit() {
    if (isSubmitted.current) return
    isSubmitted.current = true
    // The way back is asked for before the result is delivered, so a handler that navigates does
    // so afterwards. It receives a copy, and changing that leaves this state alone.
    goBack()
    params.handleResult?.([...chosen])
  }

  // Must stay below the hooks, since an early return above them would change their order.
  if (isLoading) {
    return (
      <KeyboardAvoidingView behavior="padding" style={styles.loading}>
        <CustomActivityIndicator modal={false} />
      </KeyboardAvoidingView>
    )
  }

  const rows = getDisplayObjects(list, chosen, params)
  const items = unfolded(list.items, list.openGroups)
  // Only the counts are compared: 5 chosen of 5 offers a reset, 4 of 5 offers to select all. The
  // check for more than 0 keeps an empty list from counting as fully chosen.
  const selectAll =
    chosen.length > 0 && chosen.length === items.length ? (
      <FlatButton text="Сбросить выбор" onPress={askToReset} />
    ) : (
      <FlatButton text="Выбрать всё" onPress={() => setChosen(asChosen(items))} />
    )

  // A reload function is present only when there is something to retry; without it an empty list
  // means that nothing was found.
  const nothing = reload ? (
    <LoadFailure reload={reload} />
  ) : (
    <Text muted style={styles.nothing}>
      Нет результатов
    </Text>
  )

  // The submit button stays even when there are no rows, so a choice made earlier can still be
  // applied.
  return (
    <Animated.View style={[styles.screen, {marginTop}]}>
      <KeyboardAvoidingView behavior="padding" style={styles.screen}>
        {rows.length ? (
          <FlatList
            data={rows}
            keyExtractor={({type, name, code}) => (type === SuggestItemTypes.SECTION ? name : code)}
            renderItem={({item}) => (
              <SuggestRow item={item} isSingleChoice={isSingleChoice} onPress={onRowPress} />
            )}
            keyboardShouldPersistTaps="always"
            ListHeaderComponent={
              params.isSelectAllAllowed && !isSingleChoice ? selectAll : <View style={styles.strip} />
            }
            ListFooterComponent={
              params.showFindMore ? <FlatButton text="Найти ещё" onPress={startSearching} /> : null
            }
          />
        ) : (
          nothing
        )}
        <BottomFrame style={styles.bottom}>
          <NativeButton
            stretch
            text="Применить"
            size={NativeButtonSize.LARGE}
            {...located(SUBMIT_LOCATOR, 'Применить')}
            onPress={submit}
          />
        </BottomFrame>
      </KeyboardAvoidingView>
    </Animated.View>
  )
}

function FlatButton({text, onPress}: {text: string; onPress(): void}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <NativeButton type="flat" size={NativeButtonSize.LARGE} style={styles.flat} onPress={onPress}>
      <Text muted>{text}</Text>
    </NativeButton>
  )
}

/**
 * The text for no results takes the free height, which keeps the submit button at the bottom.
 */
const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  screen: {flex: 1, backgroundColor: colors.g200},
  loading: {flex: 1, justifyContent: 'center', backgroundColor: colors.g100},
  strip: {height: spaces[2]},
  flat: {alignSelf: 'stretch'},
  nothing: {flex: 1, marginTop: 50, textAlign: 'center'},
  bottom: {padding: spaces[4], backgroundColor: colors.g100},
}))
