// biome-ignore-all lint/suspicious/noArrayIndexKey: the help's texts have nothing but their places.
import {FAQ_TITLE} from '@vandro/ke-common/constants/appConstants'
import {NAVIGATION, openUrl, rkeNavigation} from '@vandro/rke-navigation'
import {useAtomValue, useSetAtom} from 'jotai'
import {useEffect} from 'react'
import {Image, View} from 'react-native'
import {
  helpModalAtom,
  type OrderToPayRecord,
  setHelpModalVisibleAtom,
  type TariffHelp,
  type TariffHelpItem,
} from '~/entities/ke-orders-entity'
import {TouchableOpacity} from '~/platform/touch'
import {
  createStyleSheet,
  MicroBottomSheetAsModal,
  MicroBottomSheetScrollView,
  SkeletonWithAnimation,
  TextAction,
  Typography,
  useStyleSheet,
  useTheme,
} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {R} from '~/shared/ui/uikit-rke/pictures/R'
import {MetroMarkers} from '../params/MetroList'

/** Lies over the tariff sheet. Swiped away it leaves that sheet open; a link in it closes both. */
export function HelpModal({closeTariffs}: {closeTariffs(): void}) {
  // Whether the sheet is open, whether it is loading and what it says all come from one shared
  // atom. The only prop is the way to close the sheet beneath, whose state belongs to the parent.
  const {isVisible, isLoading, tariffHelp} = useAtomValue(helpModalAtom)
  const setVisible = useSetAtom(setHelpModalVisibleAtom)
  // Or it would stand over the tariffs of the next order.
  useEffect(() => () => setVisible(false), [setVisible])

  // Travels down as onClose to every HelpItem, which calls it before it opens anything. Closing
  // the tariffs also makes TariffModal unmount this component, so the cleanup above writes false
  // once more, which does no harm.
  function closeBoth() {
    setVisible(false)
    closeTariffs()
  }

  return (
    <MicroBottomSheetAsModal type="fullHeight" isVisible={isVisible} onClosed={() => setVisible(false)}>
      <MicroBottomSheetScrollView>
        <HelpModalContent onClose={closeBoth} isLoading={isLoading} tariffHelp={tariffHelp} />
      </MicroBottomSheetScrollView>
    </MicroBottomSheetAsModal>
  )
}

interface ContentProps {
  onClose(): void
  isLoading: boolean
  tariffHelp: TariffHelp | null
}

function HelpModalContent({onClose, isLoading, tariffHelp}: ContentProps) {
  const styles = useStyleSheet(styleSheet)
  // The loading flag is asked first, so help still held from before is not drawn while new help
  // loads. A null help gets the same skeleton, and past this check tariffHelp is known to be
  // there.
  if (isLoading || !tariffHelp) {
    // Imitates one title and two blocks. Of two styles in an array the later wins, so block's gap
    // of spaces[4] replaces content's spaces[8], while the paddings of content stay.
    return (
      <BottomFrame style={[styles.content, styles.block]}>
        <SkeletonWithAnimation style={styles.titleBar} />
        <SkeletonWithAnimation style={styles.subtitleBar} />
        <SkeletonWithAnimation style={styles.box} />
        <SkeletonWithAnimation style={styles.subtitleBar} />
        <SkeletonWithAnimation style={styles.box} />
      </BottomFrame>
    )
  }
  // Three levels of spacing meet here: content parts the blocks, block parts a title from its
  // items, and item parts the lines within one item.
  return (
    <BottomFrame style={styles.content}>
      {tariffHelp.blocks.map(({title, items}, position) => (
        <View key={position} style={styles.block}>
          <Typography font="HeadingM">{title}</Typography>
          {items.map((item, place) => (
            <HelpItem key={place} item={item} closeModal={onClose} />
          ))}
        </View>
      ))}
    </BottomFrame>
  )
}

/**
 * Each part of an item may be missing, and what is there is drawn in a fixed order: title, text,
 * link, orders.
 */
function HelpItem({
  item: {title, text, link, ordersToPay},
  closeModal,
}: {
  item: TariffHelpItem
  closeModal(): void
}) {
  const styles = useStyleSheet(styleSheet)

  // The sheets lie over the screen, so they are closed before the page is opened. The void drops
  // what openUrl returns: nothing here waits for the page or learns that it failed.
  function openPage(url: string) {
    closeModal()
    void openUrl(url, FAQ_TITLE, false)
  }

  // The id is that of the order listed in the help, not of the order whose tariffs are on the
  // screen.
  function openChat(orderId: OrderToPayRecord['id']) {
    closeModal()
    rkeNavigation.goTo(NAVIGATION.Chat, {orderId})
  }

  // The !! keeps an empty string from becoming a bare child of the View, since React Native wants
  // text inside a text component. A text of "a\n\nb" gives three paragraphs, the middle one empty.
  // Order keys join place and id, so the same order listed twice, as 0_5 and 1_5, still has
  // distinct keys.
  return (
    <View style={styles.item}>
      {!!title && <Typography font="HeadingXS">{title}</Typography>}
      {!!text &&
        text.split('\n').map((paragraph, position) => (
          <Typography key={position} font="BodyL">
            {paragraph}
          </Typography>
        ))}
      {link && (
        <TextAction variant="link" onPress={() => openPage(link.url)}>
          {link.title}
        </TextAction>
      )}
      {ordersToPay?.map((order, position) => (
        <OrderToPay key={`${position}_${order.id}`} order={order} onPress={() => openChat(order.id)} />
      ))}
    </View>
  )
}

function OrderToPay({
  order: {subject, metros, address, tml_metric},
  onPress,
}: {
  order: OrderToPayRecord
  onPress(): void
}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  // Stations win over the address, and an empty list counts as no stations. A station with colours
  // reads as markers, a space, its name and two spaces that part it from the next; without colours
  // the first space goes too. With neither stations nor an address the value is falsy, and the
  // line is left out below.
  const place = metros?.length
    ? metros.map((metro, position) => (
        <Typography key={position} font="BodyS" color="g450">
          {!!metro.colors?.length && <MetroMarkers colors={metro.colors} />}
          {`${metro.colors?.length ? ' ' : ''}${metro.name}  `}
        </Typography>
      ))
    : address

  // The stations are nested in one text limited to a single line, so a long list is cut short
  // instead of making the card taller.
  return (
    <TouchableOpacity style={styles.order} onPress={onPress}>
      <View style={styles.orderTexts}>
        <Typography font="BodyM">{subject}</Typography>
        {!!place && (
          <Typography font="BodyS" color="g450" numberOfLines={1}>
            {place}
          </Typography>
        )}
        {!!tml_metric && (
          <Typography font="BodyS" color="error500">
            {tml_metric}
          </Typography>
        )}
      </View>
      <Image source={R.images.icArrowRight} tintColor={colors.g300} style={styles.arrow} />
    </TouchableOpacity>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, shadows, spaces}}) => ({
  content: {gap: spaces[8], paddingHorizontal: spaces[6], paddingBottom: spaces[6]},
  block: {gap: spaces[4]},
  item: {gap: spaces[2]},
  titleBar: {width: 134, height: 32, borderRadius: radii.s},
  subtitleBar: {width: 140, height: 22, borderRadius: radii.s},
  box: {height: 206, borderRadius: radii.m},
  order: {
    ...shadows.cardM,
    flexDirection: 'row',
    alignItems: 'center',
    padding: spaces[4],
    borderRadius: radii.xs,
    backgroundColor: colors.g100,
  },
  orderTexts: {flex: 1, gap: spaces[1]},
  arrow: {width: 24, height: 24},
}))
