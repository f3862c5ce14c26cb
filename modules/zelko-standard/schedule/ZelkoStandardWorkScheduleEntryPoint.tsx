/*
 * Shows the work schedule as a card that opens the schedule's sheet, on a tap or once by itself
 * when `openStandardTimeslotsModal` is set. Apart from that, each focus of the screen checks a
 * stored flag and shows the introduction if it has not been shown. The card stays hidden until its
 * data is there, but neither the introduction nor the automatic opening waits for it.
 */
import {useFocusEffect} from '@react-navigation/native'
import {usePersistCallback, useThrottledCallback} from '@vandro/hooks'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {setKeForm} from '@vandro/ke-common/store/shutters'
import {openPortal} from '@vandro/rke-navigation'
import {noop} from '@vandro/utils'
import {useEffect, useRef} from 'react'
import {View} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'
import {Chip, createStyleSheet, Typography, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon24CalendarDateSolid, Icon24ChevronRight} from '~/shared/ui/uikit/icons'
import {ZELKO_STANDARD_TIME_SLOTS} from '../portalNames'
import {useZelkoStandardData} from './useZelkoStandardData'

const OPEN_AT_MOST_EVERY_MS = 500

/** It outlives a log-out: the introduction is shown once on a phone. */
const ENTRY_MODAL_SHOWN_KEY = 'zelkoStandardEntryModalShown'

/**
 * Storage holds text, so the flag is compared with the string that `String(true)` gives. A missing
 * value counts as not shown.
 */
const getStandardEntryModalShown = async () => (await StorageService.get(ENTRY_MODAL_SHOWN_KEY)) === 'true'

const setStandardEntryModalShown = (isShown: boolean) =>
  StorageService.set(ENTRY_MODAL_SHOWN_KEY, String(isShown))

function useIntroduction() {
  const dispatch = useAppDispatch()
  async function introduceOnce() {
    if (await getStandardEntryModalShown()) return
    // The flag is saved before the form is shown. If saving fails, the form does not appear, and
    // the next focus tries again as long as the flag is unset.
    await setStandardEntryModalShown(true)
    dispatch(setKeForm({type: 'zelko_standard_entry'}))
  }
  // The tariff may be bought on a screen over the board, whose answer it would cover. A storage that fails costs only
  // the introduction.
  useFocusEffect(usePersistCallback(() => void introduceOnce().catch(noop)))
}

/** The work schedule at the top of the board; it leads to the sheet that changes it. */
export function ZelkoStandardWorkScheduleEntryPoint({
  openStandardTimeslotsModal,
}: {
  openStandardTimeslotsModal?: boolean
}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const {data} = useZelkoStandardData()
  // Taps and the automatic opening share this one throttled function, so quick repeated taps do
  // not each open the sheet.
  const open = useThrottledCallback(() => openPortal(ZELKO_STANDARD_TIME_SLOTS), OPEN_AT_MOST_EVERY_MS, [])
  useIntroduction()

  // A ref outlasts re-renders without causing any. Thanks to it the sheet opens by itself at most
  // once per mount, even if `open` changes or the prop is switched off and on again.
  const hasOpenedByItself = useRef(false)
  useEffect(() => {
    if (!openStandardTimeslotsModal || hasOpenedByItself.current) return
    hasOpenedByItself.current = true
    open()
  }, [openStandardTimeslotsModal, open])

  // Stands below all the hooks, so that their order stays the same when the data arrives.
  if (!data) return null
  // Without an `entryPoint` the card is still drawn and can be tapped, only without texts. The
  // description shows when there is no list at all; an empty list gives neither description nor
  // chips.
  const {title, description, workScheduleList} = data.entryPoint ?? {}
  return (
    <TouchableOpacity
      testID="work_schedule_card"
      accessibilityRole="button"
      activeOpacity={0.7}
      style={styles.card}
      onPress={() => open()}
    >
      <Icon24CalendarDateSolid color={colors.g500} />
      <View style={styles.content}>
        <Typography font="HeadingXS" color="g500">
          {title}
        </Typography>
        {!workScheduleList && (
          <Typography font="BodyS" color="g450">
            {description}
          </Typography>
        )}
        {!!workScheduleList?.length && (
          <View style={styles.chips}>
            {workScheduleList.map(text => (
              <Chip key={text} size="s" variant="secondary">
                {text}
              </Chip>
            ))}
          </View>
        )}
      </View>
      <Icon24ChevronRight color={colors.g450} />
    </TouchableOpacity>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  card: {
    flex: 1,
    flexDirection: 'row',
    gap: spaces[3],
    padding: spaces[4],
    borderRadius: radii.l,
    backgroundColor: colors.g100,
  },
  content: {flex: 1, gap: spaces[1]},
  // Taps pass through them to the card.
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spaces[1],
    marginTop: spaces[1],
    pointerEvents: 'none',
  },
}))
