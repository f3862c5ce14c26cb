/*
 * Lets the user tick services in a searchable sheet and hands the selection over when the button
 * is pressed. `useSuggestions` starts a delayed load whenever the text or the loader changes, and
 * holds either an answer or nothing, which is how a failure is told from an empty result. `rowsOf`
 * merges that answer with the items selected at opening. The ticks live apart from the rows, so
 * they survive a change of the search.
 */
import {usePersistCallback} from '@vandro/hooks'
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {plural, upperFirst} from '@vandro/utils'
import {useEffect, useRef, useState} from 'react'
import {View} from 'react-native'
import {type SuggestItem, SuggestItemTypes} from '~/entities/suggest'
import {LoadFailure} from '~/shared/errors'
import {createSheetPortal} from '~/shared/route-sheet'
import {
  BottomBar,
  Button,
  Checkbox,
  createStyleSheet,
  Input,
  Loader,
  MicroBottomSheetScrollView,
  showToast,
  TextAction,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon} from '~/shared/ui/uikit/icons'
import {KeyboardWrapper} from '~/shared/ui/uikit/keyboard/KeyboardWrapper'

export const SUGGEST_MODAL_SCREEN = 'SuggestModalScreen'

/**
 * Milliseconds. The first load, on mount, waits for it too.
 */
const SEARCH_DELAY = 300

export interface ServiceChoiceProps {
  title: string
  submitLabel?: string
  initialSelectedItems?: SuggestItem[]
  /** Not called when the sheet is closed otherwise than by its button. */
  handleResult(items: SuggestItem[]): void
  /**
   * Undefined counts as an empty answer, and a rejection as a failure with a retry. Pass a stable
   * function: a new one starts another load even if the text is the same.
   */
  loadData(searchText: string): Promise<SuggestItem[] | undefined>
  /** Absent or 0: no limit. */
  multiChoiceLimit?: number
  openSearchOnMount?: boolean
  groupSelectedOnTop?: boolean
}

/**
 * Compared by `code`, because the chosen items are copies and would never be identical to the
 * suggested objects.
 */
const holds = (items: SuggestItem[], {code}: SuggestItem) => items.some(item => item.code === code)

/** `onTop` comes first: all of it without a search, and what the server suggests of it with one. */
function rowsOf(suggestions: SuggestItem[], onTop: SuggestItem[], searchText: string) {
  const cells = suggestions.filter(({type}) => type === SuggestItemTypes.CELL)
  // With "Двери" on top and "Плитка" and "Покраска" suggested, an empty search gives all three in
  // that order; a search that finds only "Потолки" gives that row alone. An item in both lists
  // appears once, which the row's `key` relies on.
  return [
    ...(searchText ? cells.filter(cell => holds(onTop, cell)) : onTop),
    ...cells.filter(cell => !holds(onTop, cell)),
  ]
}

function useSuggestions(loadData: ServiceChoiceProps['loadData'], searchText: string) {
  /** Absent before the first answer, and after a load that has failed. */
  const [suggestions, setSuggestions] = useState<SuggestItem[]>()
  // True from the start, or the sheet would open with a failure.
  const [isLoading, setIsLoading] = useState(true)
  // Number of the load started last. A ref, since it is compared after an await and needs no
  // render.
  const newestLoad = useRef(0)

  // Also the retry of the failure notice, where it runs at once, without the delay.
  const load = usePersistCallback(async () => {
    const number = ++newestLoad.current
    setIsLoading(true)
    // Stays undefined if the load throws, whereas a load without a result becomes []. The sheet
    // shows the failure for the first and "nothing found" for the second.
    let answer: SuggestItem[] | undefined
    try {
      answer = (await loadData(searchText)) ?? []
    } catch (error) {
      chooseErrorLogLevel({error, searchText}, 'Не удалось загрузить саджесты в SuggestModalComponent')
    }
    // Load 1 may end after load 2 has started: 1 is not 2, so its result is dropped. This covers
    // failures as well, so an outdated one neither wipes the newer answer nor stops the loader.
    if (number !== newestLoad.current) return
    setSuggestions(answer)
    setIsLoading(false)
  })

  // biome-ignore lint/correctness/useExhaustiveDependencies: `load` reads the two that ask for a new one.
  useEffect(() => {
    // The cleanup cancels only a load that is still waiting. One already running goes on, and its
    // number decides whether it counts.
    const timer = setTimeout(load, SEARCH_DELAY)
    return () => clearTimeout(timer)
  }, [load, loadData, searchText])

  return {suggestions, isLoading, load}
}

export function ServiceChoice({
  title,
  submitLabel = 'Сохранить',
  initialSelectedItems = [],
  handleResult,
  loadData,
  multiChoiceLimit: limit,
  openSearchOnMount = false,
  groupSelectedOnTop = true,
  close,
}: ServiceChoiceProps & {close(): void}) {
  const styles = useStyleSheet(styleSheet)
  // The owner's items change with the result, while the sheet is still sliding away.
  const [initialItems] = useState(initialSelectedItems)
  // The copies get the same `removable` mark that `toggle` gives to new ticks. The limit isn't
  // applied here: a larger initial selection stays, and only adding to it is refused.
  const [chosen, setChosen] = useState<SuggestItem[]>(() =>
    initialItems.map(item => ({...item, removable: true})),
  )
  const [searchText, setSearchText] = useState('')
  const {suggestions, isLoading, load} = useSuggestions(loadData, searchText)
  // Built from the initial items and not from `chosen`, so a row doesn't jump when it is ticked,
  // and an unticked one stays in reach. These rows are there before the first answer.
  const rows = rowsOf(suggestions ?? [], groupSelectedOnTop ? initialItems : [], searchText)

  // Unticking is tested before the limit, or a full selection could not be reduced. New ticks go
  // to the end, so the result keeps the order of ticking.
  function toggle(item: SuggestItem) {
    if (holds(chosen, item)) setChosen(chosen.filter(({code}) => code !== item.code))
    else if (limit && chosen.length >= limit)
      showToast(`Выберите не более ${limit} ${plural(limit, 'пункта', 'пунктов', 'пунктов')}`, {
        design: 'danger',
      })
    else setChosen([...chosen, {...item, removable: true}])
  }

  // Hands over ticks that the current search doesn't show, too. After a reset the result is [],
  // not a missing call.
  function submit() {
    close()
    handleResult(chosen)
  }

  return (
    <KeyboardWrapper>
      <View style={styles.header}>
        <View style={styles.titleRow}>
          <Typography font="HeadingM">{title}</Typography>
          <TextAction onPress={() => setChosen([])}>Сбросить</TextAction>
        </View>
        <Input
          placeholder="Название услуги"
          leading={<Icon name="search" size={24} />}
          showClearIcon
          autoFocus={openSearchOnMount}
          value={searchText}
          onChangeText={setSearchText}
        />
      </View>
      <MicroBottomSheetScrollView contentContainerStyle={styles.list}>
        {rows.map(item => (
          <Checkbox
            key={item.code}
            variant="primary"
            fullWidth
            labelPosition="start"
            labelStyle={styles.row}
            label={upperFirst(item.name)}
            checked={holds(chosen, item)}
            onChange={() => toggle(item)}
          />
        ))}
        {!isLoading && !suggestions && <LoadFailure reload={load} />}
        {!isLoading && suggestions && rows.length === 0 && (
          <Typography font="BodyL" color="textHint" style={styles.note}>
            Не нашли такую услугу
          </Typography>
        )}
        {isLoading && (
          <View style={styles.note}>
            <Loader color="g500" />
          </View>
        )}
      </MicroBottomSheetScrollView>
      <BottomBar useDivider={false}>
        <Button variant="primaryDark" onPress={submit}>
          {submitLabel}
        </Button>
      </BottomBar>
    </KeyboardWrapper>
  )
}

/** The search for the services that a photo shows. */
export const SuggestModalPortal = createSheetPortal(SUGGEST_MODAL_SCREEN, ServiceChoice, {
  type: 'fullHeight',
  testID: 'service_choice',
})

const styleSheet = createStyleSheet(({theme: {grids, spaces}}) => ({
  header: {gap: spaces[4], paddingBottom: spaces[2], paddingHorizontal: grids.containerHorizontalContent},
  titleRow: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  list: {paddingHorizontal: grids.containerHorizontalContent},
  row: {paddingVertical: spaces[3]},
  note: {alignSelf: 'center', marginVertical: spaces[4]},
}))
