import {handleButtonAction} from '@vandro/ke-common/store/handleButtonAction'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {NBSP} from '@vandro/utils'
import {useEffect} from 'react'
import {Image, View} from 'react-native'
import {onlineStatusToBoolean} from '~/entities/messenger'
import {type ClientReviews, createClientDataSelector, OrderAnalytics} from '~/entities/order'
import {
  Button,
  createStyleSheet,
  EmptyState,
  MicroBottomSheetAsModal,
  TextRow,
  TOKENS,
  Typography,
  useSheetRoom,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon24DislikeSolid, Icon24LikeSolid, Icon24PhoneOffSolid} from '~/shared/ui/uikit/icons'
import {R, ScrollingSheetBody} from '~/shared/ui/uikit-rke'
import {ClientNameRow} from './ClientNameRow'
import {ClientSummaries} from './ClientSummaries'

const {colors} = TOKENS
const DOT = ' · '

interface Props {
  orderId: string
  isVisible: boolean
  analyticsExtraData?: Record<string, unknown>
  /** The route of the screen that has opened it. */
  fromPage: string
  onClose(): void
}

/** The sheet about an order's client. It shows what the order's card has loaded. */
export function ClientCard({orderId, isVisible, analyticsExtraData, fromPage, onClose}: Props) {
  const styles = useStyleSheet(styleSheet)
  const dispatch = useAppDispatch()
  const {belowStatusBar: height} = useSheetRoom()
  const client = useAppSelector(createClientDataSelector(orderId))
  const isOnline = onlineStatusToBoolean(client?.onlineStatus?.status)

  // The reports have an open card once more when its client comes online or leaves.
  useEffect(() => {
    if (!isVisible) return
    OrderAnalytics.ClientCardOpen({
      order_id: orderId,
      client_online_status: isOnline ? 1 : 0,
      ...analyticsExtraData,
    })
  }, [orderId, isVisible, isOnline, analyticsExtraData])

  const buttons = client?.buttons?.map(button => (
    <Button
      key={button.label}
      variant="primaryDark"
      onPress={() => {
        dispatch(handleButtonAction(button, {fromPage}))
        onClose()
      }}
    >
      {button.label}
    </Button>
  ))
  return (
    <MicroBottomSheetAsModal
      type="contentHeight"
      isVisible={isVisible}
      onClosed={onClose}
      contentContainerStyle={{minHeight: height * 0.35, maxHeight: height * 0.8}}
    >
      <ScrollingSheetBody buttons={buttons?.length ? buttons : undefined}>
        {client && <ClientNameRow clientData={client} style={!client.summary?.length && styles.setApart} />}
        {client && !client.isVerified && <NewClientBlock />}
        {!!client?.isVerified && (
          <>
            <ClientSummaries summaries={client.summary} large />
            <Reviews list={client.reviews?.list} />
          </>
        )}
      </ScrollingSheetBody>
    </MicroBottomSheetAsModal>
  )
}

function NewClientBlock() {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.newClient}>
      <Icon24PhoneOffSolid />
      <View style={styles.newClientTexts}>
        <Typography font="HeadingXXS">{`Клиент пока не${NBSP}подтвердил номер телефона`}</Typography>
        <Typography font="BodyMCompact">
          {`Вернём деньги за${NBSP}отклик, если${NBSP}клиент не${NBSP}подтвердит номер в${NBSP}течение 24${NBSP}часов`}
        </Typography>
      </View>
    </View>
  )
}

function Reviews({list}: Pick<ClientReviews, 'list'>) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.reviews}>
      <Typography font="HeadingS">Отзывы специалистов</Typography>
      {list?.map(({positive, tags, name, date}, index) => (
        <TextRow
          // biome-ignore lint/suspicious/noArrayIndexKey: a review has no id.
          key={index}
          font="BodyMCompact"
          leading={
            positive ? (
              <Icon24LikeSolid color={colors.success500} />
            ) : (
              <Icon24DislikeSolid color={colors.g400} />
            )
          }
          subtitle={[name, date].join(DOT)}
        >
          {tags?.join(DOT)}
        </TextRow>
      ))}
      {!list?.length && (
        <EmptyState image={<Image source={R.images.whereAreYou} />} subtitle="Отзывов пока нет" />
      )}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  setApart: {marginBottom: spaces[2]},
  newClient: {
    flexDirection: 'row',
    gap: spaces[3],
    padding: spaces[4],
    borderRadius: radii.m,
    backgroundColor: colors.backgroundSecondary,
  },
  newClientTexts: {flex: 1, gap: spaces[1]},
  reviews: {marginTop: spaces[4], gap: spaces[1]},
}))
