import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {NBSP} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {ScrollView, View} from 'react-native'
import {getComments4ClientElement, OrderAnalytics} from '~/entities/order'
import {
  createStyleSheet,
  Skeleton,
  TextAction,
  TouchableScale,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon24PlusCircle} from '~/shared/ui/uikit/icons'
import type {BidTemplate} from '../../templates/mobileMethods'
import type {BidForm} from '../BidForm'
import {withTemplate} from '../bidDraft'

/** The specialist's templates as cards that add their text to the comment, and the way to their screens. */
export function RecentTemplateListConnected({
  form: {orderId, analyticsExtraData, bidSlide, state},
}: {
  form: BidForm
}) {
  const styles = useStyleSheet(styleSheet)
  const items = useAppSelector(({ordersBoard}) => ordersBoard.bidTemplateData?.templates)
  const isLoading = useAppSelector(({ordersBoard}) => ordersBoard.isLoadingBidTemplates)
  if (isLoading) return <TemplatesSkeleton titleHeight={22} />
  const hasTemplates = Boolean(items?.length)

  function apply({id, name, text}: BidTemplate) {
    OrderAnalytics.OrderZayavkaScreenTemplateChoose({
      order_id: orderId,
      template_name: name,
      ...analyticsExtraData,
    })
    const given = getComments4ClientElement(bidSlide?.elements)?.value
    const store = getDefaultStore()
    store.set(state.commentAtom, typed => withTemplate(typed ?? given, text))
    store.set(state.appliedTemplateIdAtom, id)
  }

  function openTemplates() {
    const params = {order_id: orderId, ...analyticsExtraData}
    if (hasTemplates) {
      OrderAnalytics.OrderZayavkaScreenTemplateEdit(params)
      rkeNavigation.goTo(NAVIGATION.OrderBidTemplates, {orderId})
    } else {
      OrderAnalytics.OrderZayavkaScreenTemplateNew(params)
      rkeNavigation.goTo(NAVIGATION.OrderBidTemplateEdit, {orderId})
    }
  }

  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <Typography font="inherit" style={styles.title}>
          Шаблоны
        </Typography>
        <TextAction variant="link" onPress={openTemplates}>
          {hasTemplates ? 'Редактировать' : 'Создать шаблоны'}
        </TextAction>
      </View>
      <ScrollView
        horizontal
        directionalLockEnabled
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.row, hasTemplates ? styles.rowEnd : styles.fullRow]}
      >
        {items?.map(template => (
          <RecentTemplate key={template.id} template={template} onPress={apply} />
        ))}
        <View style={!hasTemplates && styles.fullRow}>
          <TouchableScale
            style={[styles.card, styles.createCard, !hasTemplates && styles.loneCard]}
            onPress={openTemplates}
          >
            <Icon24PlusCircle />
            <Typography font="inherit" style={styles.createLabel}>
              Создать шаблон
            </Typography>
            {!hasTemplates && (
              <Typography
                font="inherit"
                color="textSecondary"
                style={styles.small}
              >{`Чтобы быстро откликаться на${NBSP}заказы`}</Typography>
            )}
          </TouchableScale>
        </View>
      </ScrollView>
    </View>
  )
}

function RecentTemplate({template, onPress}: {template: BidTemplate; onPress(template: BidTemplate): void}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <TouchableScale style={[styles.card, styles.templateCard]} onPress={() => onPress(template)}>
      <Typography font="inherit" numberOfLines={1} style={styles.name}>
        {template.name}
      </Typography>
      <Typography font="inherit" numberOfLines={2} style={styles.small}>
        {template.text}
      </Typography>
    </TouchableScale>
  )
}

export function TemplatesSkeleton({titleHeight}: {titleHeight: number}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.block}>
      <Skeleton style={[styles.titleBar, {height: titleHeight}]} />
      <View style={styles.row}>
        <Skeleton style={styles.card} />
        <Skeleton style={styles.card} />
      </View>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, fonts, radii, spaces}}) => ({
  block: {marginTop: spaces[4], gap: spaces[3]},
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: spaces[6],
  },
  title: fonts.titleM,
  titleBar: {marginHorizontal: spaces[6], borderRadius: radii.m},
  row: {flexDirection: 'row', gap: spaces[2], paddingHorizontal: spaces[6]},
  rowEnd: {paddingRight: spaces[12]},
  fullRow: {flexGrow: 1},
  card: {width: 264, minHeight: 84, borderRadius: radii.m},
  templateCard: {gap: spaces[1], padding: spaces[3], backgroundColor: colors.controlSecondary},
  createCard: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spaces[1],
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: colors.borderPrimary,
    backgroundColor: colors.backgroundPrimary,
  },
  loneCard: {width: '100%', minHeight: 104},
  name: fonts.bodyM,
  small: fonts.bodyS,
  createLabel: fonts.controlM,
}))
