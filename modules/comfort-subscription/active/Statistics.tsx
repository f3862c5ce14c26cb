import compact from 'lodash/compact'
import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {type ComfortStatisticsGroup, usePrepComfortSubscriptionData} from '~/entities/ke-profile-entity'
import {
  createStyleSheet,
  Gradient,
  MicroBottomSheetAsModal,
  TOKENS,
  Typography,
  useModalSheet,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon24ChevronRight, Icon24DiamondSolid} from '~/shared/ui/uikit/icons'
import {ScrollingSheetBody} from '~/shared/ui/uikit-rke'
import {activeScreenEvents} from '../comfortAnalytics'
import {ServerIcon} from '../serverLooks'
import {CardButton} from './Card'

const {colors} = TOKENS
const BADGE_GLOW = [colors.g500, colors.purple500]

/** The card that opens what the subscription has brought, in figures. */
export function Statistics() {
  const styles = useStyleSheet(styleSheet)
  const {statistics, refetch} = usePrepComfortSubscriptionData()
  const sheet = useModalSheet()

  useEffect(() => {
    if (sheet.isVisible)
      activeScreenEvents.shown('ComfortSubscriptionStatisticsModal', {
        widget_state_extra: JSON.stringify(statistics),
      })
  }, [sheet.isVisible, statistics])

  if (!statistics?.statisticsGroups?.length) return null

  function open() {
    sheet.open()
    void refetch()
  }

  return (
    <>
      <CardButton testID="comfort_statistics" onPress={open}>
        <View style={styles.circle}>
          <Gradient
            colors={BADGE_GLOW}
            locations={[45, 100]}
            end={{x: 100, y: 100}}
            style={StyleSheet.absoluteFill}
          />
          <Icon24DiamondSolid color={colors.g100} />
        </View>
        <Typography font="HeadingXS" style={styles.wide}>
          Статистика премиума
        </Typography>
        <Icon24ChevronRight />
      </CardButton>
      <MicroBottomSheetAsModal {...sheet.props} type="fullHeight">
        <ScrollingSheetBody
          header={
            <>
              <Typography font="HeadingM">{statistics.title}</Typography>
              <Typography font="BodyL" color="g450">
                {statistics.description}
              </Typography>
            </>
          }
        >
          {compact(statistics.statisticsGroups).map(group => (
            <ComfortSubscriptionStatisticsGroup key={group.title} group={group} />
          ))}
        </ScrollingSheetBody>
      </MicroBottomSheetAsModal>
    </>
  )
}

function ComfortSubscriptionStatisticsGroup({group}: {group: ComfortStatisticsGroup}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.group}>
      <Typography font="HeadingXS">{group.title}</Typography>
      {compact(group.items).map(({title, icon, value}) => (
        <View key={title} style={styles.figure}>
          <View style={styles.circle}>
            <ServerIcon name={icon} color={colors.g400} />
          </View>
          <View style={styles.wide}>
            <Typography font="BodyS">{title}</Typography>
            <Typography font="HeadingS">{value}</Typography>
          </View>
        </View>
      ))}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {radii, spaces}}) => ({
  circle: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.g250,
    overflow: 'hidden',
  },
  wide: {flex: 1},
  group: {gap: spaces[2], paddingTop: spaces[2]},
  figure: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spaces[3],
    padding: spaces[4],
    borderRadius: radii.xl,
    backgroundColor: colors.g200,
  },
}))
