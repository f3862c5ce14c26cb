// No screen reaches this: an order's prices are shown by `ZelkoStandardPriceTableModal`.
import {useQueryClient} from '@tanstack/react-query'
import {type Ref, useImperativeHandle, useRef} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {
  Button,
  createStyleSheet,
  InfoBlock,
  Skeleton,
  Typography,
  useStyleSheet,
  useTheme,
} from '~/shared/ui/uikit'
import {Icon, Icon16AlertCircleSolid, Icon16AlertTriangleSolid} from '~/shared/ui/uikit/icons'
import {Accordion} from './Accordion'
import {Price, PriceGroup} from './PriceLine'
import {useMvpWizardZelkoStandardPriceTableQuery as useTableQuery} from './prices.generated'

/**
 * Keys for the rows that stand in for the prices while there is no table.
 */
const PLACEHOLDER_ROWS = [1, 2, 3, 4, 5]

interface Props {
  /**
   * The owner's handle for loading the prices again; a closed block ignores it.
   */
  ref?: Ref<{refetchPriceTable(): void}>
  wizardSessionId?: string
  orderId?: string
  title?: string
  description?: string | null
  priceTotal?: string
  warnText?: string
  alertTitle?: string | null
  alertDescription?: string
  alertIconName?: string
  buttonText?: string | null
  onButtonPress?(): void
  disabled?: boolean
  style?: StyleProp<ViewStyle>
}

/** A summary of the chosen services, which loads their prices when it is opened. */
export function PriceTableAccordionBlock({
  ref,
  wizardSessionId,
  orderId,
  warnText,
  alertIconName = 'clock',
  ...props
}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const cache = useQueryClient()
  // Both the query and the reset below use this object; with other variables the reset would miss
  // the loaded entry.
  const variables = {wizardSessionId, orderId, view: 'ONLY_SESSION_SERVICES'} as const
  // Switched off, the query loads only through `refetch`, so mounting the block costs no request.
  const {data, isSuccess, refetch} = useTableQuery(variables, {enabled: false, staleTime: 0})
  // Undefined before the first answer and after a failed load, so the placeholders show in both
  // cases.
  const table = isSuccess ? data.mvpWizardZelkoStandardPriceTable : undefined
  // A ref, since only the handle reads it and a change needs no new render.
  const isOpen = useRef(false)

  useImperativeHandle(ref, () => ({
    refetchPriceTable() {
      if (isOpen.current) void refetch()
    },
  }))

  // An interrupted movement is skipped, as the toggle that cut it short reports its own end. A
  // quick open and close thus gives one call with `finished` true, for the closing.
  function onExpandEnd(opened: boolean, finished: boolean) {
    if (!finished) return
    isOpen.current = opened
    // The server is asked at a closing too, though only an open block shows the answer.
    void refetch()
    // The reset returns the query to its state without data, so the next opening starts from
    // placeholders and not from old prices.
    if (!opened) void cache.resetQueries({queryKey: useTableQuery.getKey(variables)})
  }

  // An empty or missing text draws no warning row; the header's triangle goes by the same test.
  const warning = !!warnText && (
    <View style={styles.row}>
      <Icon16AlertCircleSolid color={colors.warning} />
      <Typography font="BodyS" color="warningText" style={styles.fill}>
        {warnText}
      </Typography>
    </View>
  )
  const header = (
    <View style={styles.row}>
      <View style={styles.fill}>
        <Typography font="HeadingS">{props.title}</Typography>
        <Typography font="BodyS" color="textSecondary">
          {props.description}
        </Typography>
      </View>
      {!!warnText && <Icon16AlertTriangleSolid color={colors.warning} />}
      <Typography font="HeadingS">{props.priceTotal}</Typography>
    </View>
  )
  // Drawn whether or not a title or description is given; `|| undefined` keeps an empty
  // description from being passed as content.
  const alert = (
    <InfoBlock title={props.alertTitle ?? undefined} icon={<Icon name={alertIconName} size={24} />}>
      {props.alertDescription || undefined}
    </InfoBlock>
  )

  // The button is a child in every state, so the content is never empty and only `disabled` can
  // keep the block from opening. Its text is the first that isn't empty: the prop, then the
  // server's, then the built-in one.
  return (
    <Accordion
      style={[styles.card, props.style]}
      headerStyle={styles.header}
      contentStyle={styles.content}
      headerTop={warning}
      header={header}
      headerBottom={alert}
      disabled={props.disabled}
      onExpandEnd={onExpandEnd}
    >
      {!table &&
        PLACEHOLDER_ROWS.map(row => (
          <Skeleton key={row} testID="price_placeholder" style={styles.placeholder} />
        ))}
      {table?.priceGroups?.map(({pserviceName, prices}) => (
        <PriceGroup key={pserviceName} title={pserviceName} prices={prices} />
      ))}
      {!!table?.amountToMinOrderInfo && (
        <Price bolded name={table.amountToMinOrderInfo.label} price={table.amountToMinOrderInfo.value} />
      )}
      <Button size="s" variant="secondary" onPress={props.onButtonPress}>
        {props.buttonText || table?.showMorePricesButtonText || 'Смотреть цены'}
      </Button>
    </Accordion>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  card: {padding: spaces[4], borderRadius: radii.l, backgroundColor: colors.backgroundPrimary},
  header: {marginVertical: spaces[2]},
  row: {flexDirection: 'row', alignItems: 'center', gap: spaces[1]},
  fill: {flex: 1},
  content: {gap: spaces[3], paddingTop: spaces[4]},
  placeholder: {height: 20, borderRadius: radii.xxs},
}))
