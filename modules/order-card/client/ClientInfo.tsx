/*
 * Draws one panel of the order card from a list of params, choosing a row by each param's code:
 * links to other orders, the client's row, or the default one. The client's record comes from the
 * store by order id, apart from the params, so the outer component joins the two and hands the
 * record on once it has it. The client's row then works from that record alone, save for its label
 * and one flag in the param's details. Whether the client's sheet is open is kept in the row
 * itself, and the sheet is given the order id, not the record.
 */
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {useContext, useState} from 'react'
import {View} from 'react-native'
import {
  type ClientCardData,
  type ClientReviews,
  createClientDataSelector,
  createIsClientDataLoadingSelector,
  type OrderParam,
  type ReviewTag,
} from '~/entities/order'
import {ClientCard, ClientNameRow, ClientSummaries} from '~/modules/bids'
import {ZelkoComfortSubscriptionBanner} from '~/modules/comfort-subscription'
import {createStyleSheet, SmallTextRow, Typography, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon16DislikeSolid, Icon16LikeSolid, Icon16PhoneOffSolid} from '~/shared/ui/uikit/icons'
import {BaseBlock, BaseParamView, ParamLink} from '../card/BaseBlock'
import {OrderCardAnalyticsContext} from '../card/OrderCardAnalyticsContext'
import {DefaultParam} from '../params/DefaultParam'

/** Who the client is, and what else they have ordered. */
export function ClientInfo({orderId, params}: {orderId: string; params: OrderParam[]}) {
  const client = useAppSelector(createClientDataSelector(orderId))
  const isLoading = useAppSelector(createIsClientDataLoadingSelector(orderId))
  // While the loading flag is set, a record already in the store is ignored too, so the client's
  // row goes away during a reload instead of showing old data.
  const loadedClient = isLoading ? undefined : client
  // Without the client's record its row is left out, and an empty panel with it.
  const shown = params.filter(({code}) => code !== 'clientInfo' || loadedClient)
  // An empty list of params ends here as well.
  if (shown.length === 0) return null
  return (
    <BaseBlock>
      {shown.map((param, position) => {
        // The position keeps keys distinct when a code repeats. It counts within the filtered
        // list: with the client first and `duplicates` second, the latter is `duplicates_0` while
        // the client loads and `duplicates_1` afterwards, so it is mounted anew.
        const key = `${param.code}_${position}`
        if (param.code === 'duplicates') return <OtherOrders key={key} param={param} />
        // The filter above has already dropped this param when there is no record; the second
        // check is there to narrow the type of `loadedClient` for the row's required prop.
        if (param.code === 'clientInfo' && loadedClient)
          return <ClientRow key={key} orderId={orderId} param={param} client={loadedClient} />
        return <DefaultParam key={key} param={param} />
      })}
    </BaseBlock>
  )
}

/**
 * The id follows the text, so a text "Ремонт" with id 42 reads "Ремонт, 42". Ids serve as keys and
 * must differ within the list. Without `duplicates` the title stands alone.
 */
function OtherOrders({param: {label, details}}: {param: OrderParam}) {
  return (
    <BaseParamView title={label}>
      {details?.duplicates?.map(({id, text}) => (
        <ParamLink
          key={id}
          onPress={() => rkeNavigation.goTo(NAVIGATION.OrderDetails, {orderId: String(id)})}
        >
          {`${text}, ${id}`}
        </ParamLink>
      ))}
    </BaseParamView>
  )
}

/**
 * Parts with no data in the record are left out one by one. The notice about the phone needs an
 * explicit `false` in `isVerified`: a record without that field says nothing about the phone.
 */
function ClientRow({orderId, param, client}: {orderId: string; param: OrderParam; client: ClientCardData}) {
  const styles = useStyleSheet(styleSheet)
  // The context value may be absent, hence the guarded read below; the sheet then gets no extra
  // data.
  const analytics = useContext(OrderCardAnalyticsContext)
  const [isSheetVisible, setIsSheetVisible] = useState(false)
  // `reviews` may be missing. Spreading the undefined count below is harmless: `ReviewCounts`
  // simply gets no numbers and renders nothing.
  const {reviews} = client
  // The first banner with this id is taken, and banners with other ids are not drawn here.
  const banner = client.banners?.find(({id}) => id === 'comfort_subscription_banner')
  // Only an explicit `true` turns the sheet off; missing details leave it on. The flag governs
  // both the press on the name and the sheet itself, so a name that can be pressed has a sheet to
  // open.
  const hasSheet = param.details?.extended !== true

  return (
    <BaseParamView title={param.label}>
      <View style={styles.client}>
        <ClientNameRow
          clientData={client}
          additionalInfo={<ReviewCounts {...reviews?.count} />}
          onPress={hasSheet ? () => setIsSheetVisible(true) : undefined}
        />
        <ClientSummaries summaries={client.summary?.filter(({renderInOrder}) => renderInOrder) ?? []} />
        {client.isVerified === false && <NotVerifiedPhoneLabel />}
        {banner && (
          <ZelkoComfortSubscriptionBanner
            title={banner.title}
            description={banner.description}
            fromPage="client_info"
          />
        )}
        {!!reviews?.tags?.list?.length && <ClientCardReviewTags tags={reviews.tags.list} />}
      </View>
      {hasSheet && (
        <ClientCard
          orderId={orderId}
          isVisible={isSheetVisible}
          analyticsExtraData={analytics?.extraData}
          fromPage={NAVIGATION.OrderDetails}
          onClose={() => setIsSheetVisible(false)}
        />
      )}
    </BaseParamView>
  )
}

function ReviewCounts({positive, negative}: NonNullable<ClientReviews['count']>) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  // Zero and a missing count are treated alike: 5 and 0 give the like with 5 alone. The double
  // negations below matter, since `0 && …` would leave a bare 0 outside a text, which React Native
  // rejects.
  if (!positive && !negative) return null
  return (
    <View testID="client_review_counts" style={styles.counts}>
      {!!positive && (
        <SmallTextRow leading={<Icon16LikeSolid color={colors.success500} />}>{positive}</SmallTextRow>
      )}
      {!!negative && (
        <SmallTextRow leading={<Icon16DislikeSolid color={colors.g400} />}>{negative}</SmallTextRow>
      )}
    </View>
  )
}

function NotVerifiedPhoneLabel() {
  const {colors} = useTheme()
  return (
    <SmallTextRow leading={<Icon16PhoneOffSolid color={colors.g400} />}>
      Клиент пока не подтвердил номер телефона
    </SmallTextRow>
  )
}

/**
 * The caller checks that the list is not empty, so the heading does not stand alone.
 */
function ClientCardReviewTags({tags}: {tags: ReviewTag[]}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View>
      <Typography font="HeadingXXS">Отзывы специалистов</Typography>
      <View style={styles.tags}>
        {tags.map(({title, count}, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the server may repeat a title.
          <View key={`${title}_${position}`} style={styles.tag}>
            <Typography font="BodyS">{title}</Typography>
            <Typography font="BodyS" color="g450">
              {count}
            </Typography>
          </View>
        ))}
      </View>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  client: {gap: spaces[4], marginTop: spaces[3]},
  counts: {flexDirection: 'row', gap: spaces[3]},
  tags: {flexDirection: 'row', flexWrap: 'wrap', gap: spaces[1], marginTop: spaces[2]},
  tag: {
    flexDirection: 'row',
    gap: spaces[1],
    paddingHorizontal: spaces[3],
    paddingVertical: spaces[2],
    borderRadius: radii.s,
    backgroundColor: colors.g200,
  },
}))
