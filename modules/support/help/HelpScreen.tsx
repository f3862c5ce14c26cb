/*
 * Shows the help items as blocks of rows and has them loaded when the screen gains focus without
 * them. Items and loading state come from the store, and getHelpBlocks does the grouping. A tap on
 * a loaded item dispatches onHelpPress with it, and its title goes to analytics. The unread badge
 * of the support chat serves twice: as a flag for the grouping and as the value on a row.
 */
import {useFocusEffect} from '@react-navigation/native'
import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {usePersistCallback} from '@vandro/hooks'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {setKeForm} from '@vandro/ke-common/store/shutters'
import {TAB_BAR_HEIGHT} from '@vandro/rke-navigation'
import {isDev} from '@vandro/utils'
import {ScrollView, View} from 'react-native'
import {getSupportChatUnreadBadge, type HelpItem} from '~/entities/support'
import {CodepushDownloadedAlert} from '~/modules/app-info'
import {createStyleSheet, Typography, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon24ChevronRight, Icon24LinkExternal} from '~/shared/ui/uikit/icons'
import {ScreenRoot, useEndAboveBar} from '~/shared/ui/uikit/layout'
import {Badge, CustomActivityIndicator, NativeTouchable} from '~/shared/ui/uikit-rke'
import {getHelp} from './getHelp'
import {getHelpBlocks, OTHER_BLOCK, SUPPORT_BLOCK} from './helpBlocks'
import {onHelpPress} from './onHelpPress'

/**
 * Stands outside the loaded items and shows in development only. Its press sets the form directly
 * and not through onHelpPress, so only the title and the type, which picks the icon, are read.
 */
const FORMS_DEMO: HelpItem = {id: 'DemoKeForm', type: 'keForm', title: 'KeFormStorybook'}

export function HelpScreen() {
  const dispatch = useAppDispatch()
  const styles = useStyleSheet(styleSheet)
  const page = useEndAboveBar(styles.page)
  const {items, isLoading} = useAppSelector(state => state.help)
  const unreadBadge = useAppSelector(getSupportChatUnreadBadge)

  // The callback needs a lasting identity, because useFocusEffect runs again whenever its callback
  // changes. A new one on each render would repeat a failed load at once, as the items are still
  // missing and nothing is loading. Items once loaded are not refreshed on focus, and an empty
  // list counts as loaded.
  const loadOnce = usePersistCallback(() => {
    if (!items && !isLoading) void dispatch(getHelp())
  })
  // Whoever has declined to repeat a failed load comes back to try again.
  useFocusEffect(loadOnce)

  // The spinner needs the items to be missing, so a load that runs while they are there leaves the
  // rows in view. The badge goes only to an intercom item in the support block; the same type in
  // another block gets none.
  return (
    <ScreenRoot testID="helpScreen" style={styles.screen}>
      <ScrollView contentContainerStyle={page} scrollIndicatorInsets={{bottom: TAB_BAR_HEIGHT}}>
        <CodepushDownloadedAlert />
        {items &&
          getHelpBlocks(items, !!unreadBadge).map(block => (
            <View key={block.title} style={styles.block}>
              <Typography font="HeadingXS" style={styles.title}>
                {block.title}
              </Typography>
              {block.items.map(item => (
                <HelpRow
                  key={item.id}
                  item={item}
                  badgeValue={block.title === SUPPORT_BLOCK && item.type === 'intercom' ? unreadBadge : ''}
                  onPress={() => void dispatch(onHelpPress(item))}
                />
              ))}
              {isDev && block.title === OTHER_BLOCK && (
                <HelpRow item={FORMS_DEMO} onPress={() => dispatch(setKeForm({type: 'STORYBOOK_DEMO'}))} />
              )}
            </View>
          ))}
      </ScrollView>
      {isLoading && !items && <CustomActivityIndicator modal transparent />}
    </ScreenRoot>
  )
}

function HelpRow({
  item: {title, type},
  badgeValue,
  onPress,
}: {
  item: HelpItem
  badgeValue?: string
  onPress(): void
}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  // Two types get the mark of an external link. All others, a type added later included, get the
  // chevron.
  const Icon = type === 'link' || type === 'intercomHelp' ? Icon24LinkExternal : Icon24ChevronRight

  // The tap is reported right after the action is started, without waiting for its outcome.
  // Analytics gets the title alone, so an item with a new title is reported under that.
  function press() {
    onPress()
    DefaultAnalytics.helpTabItemClicked({title})
  }

  return (
    <NativeTouchable accessibilityRole="button" style={styles.row} onPress={press}>
      <Typography font="BodyL" style={styles.rowTitle}>
        {title}
      </Typography>
      {!!badgeValue && <Badge badgeValue={badgeValue} />}
      <Icon color={colors.g400} />
    </NativeTouchable>
  )
}

/**
 * The title takes the free width of a row, which keeps the badge and the icon at the end. The
 * hidden overflow clips the rows to the rounded corners of their block.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  screen: {backgroundColor: colors.g200},
  page: {gap: spaces[2], paddingTop: spaces[4]},
  block: {
    paddingVertical: spaces[5],
    borderRadius: radii.xxxl,
    backgroundColor: colors.g100,
    overflow: 'hidden',
  },
  title: {paddingHorizontal: spaces[6], paddingVertical: spaces[2]},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spaces[2],
    paddingHorizontal: spaces[6],
    paddingVertical: spaces[3],
  },
  rowTitle: {flex: 1},
}))
