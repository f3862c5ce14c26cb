/*
 * Picks the view for a slide element by its name and, for most kinds, puts it on a card. The
 * price, comment and contacts views also get the form, because they work with its shared state;
 * the info texts and the banner draw just what the element holds. A name without a case here is
 * logged and draws nothing, so the rest of the slide still appears.
 */
import {useMount} from '@vandro/hooks'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {openUrl} from '@vandro/rke-navigation'
import {located} from '@vandro/utils'
import {useAtom} from 'jotai'
import {StyleSheet, View} from 'react-native'
import {
  type BannerElement,
  type BidFormElement,
  isBidTypeUtochn,
  BidFormElementName as Name,
} from '~/entities/order'
import {ZelkoComfortSubscriptionBanner} from '~/modules/comfort-subscription'
import {Html} from '~/platform/html'
import {TOKENS, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Switch} from '~/shared/ui/uikit-rke'
import {InfoText} from '../InfoText'
import {SEND_CONTACTS_VIEW_LOCATOR} from '../locators'
import {orderBidStyleSheet} from '../orderBidStyleSheet'
import type {BidForm} from './BidForm'
import {sendsContacts} from './bidDraft'
import {Comments4ClientRenderer} from './comment/Comments4ClientRenderer'
import {RecentTemplateListConnected} from './comment/RecentTemplateList'
import {Stavka} from './price/Stavka'

interface Props {
  element: BidFormElement
  form: BidForm
  /**
   * Reaches the banner alone; the other elements have no use for it.
   */
  onPressBanner(): void
}

/** One element of the server's slide, on a card of its own. */
export function FormElement({element, form, onPressBanner}: Props) {
  // The hook runs before the switch, since hooks must be called in the same order on every render.
  // Branches that need hooks of their own, such as the contacts switch, are separate components
  // for the same reason.
  const {card, withoutSides} = useStyleSheet(orderBidStyleSheet)
  switch (element.name) {
    case Name.STAVKA:
      return (
        <View style={card}>
          <Stavka element={element} form={form} />
        </View>
      )
    case Name.COMMENTS:
      return (
        <View style={[card, withoutSides]}>
          <Comments4ClientRenderer element={element} form={form} />
          <RecentTemplateListConnected form={form} />
        </View>
      )
    case Name.SEND_CONTACTS:
      return (
        <View style={card}>
          <SendContacts {...element} form={form} />
        </View>
      )
    case Name.INFO_TEXT:
      return <InfoText style={card} label={element.title} paragraphs={element.paragraphs} />
    case Name.INFO_HTML:
      return (
        <View style={card}>
          <InfoHTML html={element.html} />
        </View>
      )
    case Name.BANNER:
      return <BidFormBanner element={element} onPressBanner={onPressBanner} />
    // The names come from the server, so one that the app doesn't know can turn up at run time,
    // whatever the types say.
    default:
      return <UnknownElement element={element} />
  }
}

function SendContacts({
  title,
  label,
  value,
  form,
}: {
  title?: string
  label?: string
  value?: boolean
  form: BidForm
}) {
  const shared = useStyleSheet(orderBidStyleSheet)
  const [chosen, setChosen] = useAtom(form.state.sendsContactsAtom)
  // The specialist's choice outranks the server's value. With a value of true and no choice yet, a
  // question shows the switch off and another bid shows it on; once switched, the choice counts in
  // both. Boolean turns a missing value into false, for the switch and for the locator's suffix.
  // The draft applies the same rule, so the switch shows what will be sent.
  const isOn = Boolean(sendsContacts(value, chosen, isBidTypeUtochn(form.bidType)))
  return (
    <View {...located(`${SEND_CONTACTS_VIEW_LOCATOR}_${isOn}`)}>
      <Typography font="inherit" style={shared.title}>
        {title}
      </Typography>
      <View style={styles.switchRow}>
        <Typography font="inherit" style={[shared.body, styles.switchLabel]}>
          {label}
        </Typography>
        <Switch value={isOn} onValueChange={setChosen} />
      </View>
    </View>
  )
}

const {BodyM} = TOKENS.oldFonts.m
/**
 * Built once for the module, so a render passes Html the same style objects as before. The const
 * assertion keeps 'none' a literal type, which a plain string would not satisfy in a text style.
 */
const HTML_LOOK = {
  baseStyle: {...BodyM, color: TOKENS.colors.g450},
  tagsStyles: {a: {color: TOKENS.colors.blue500, textDecorationLine: 'none' as const}},
  fonts: [BodyM.fontFamily],
}

const OPENED_ADDRESS = /^(https?|tel|mailto):/i

/** The markup is the server's free text: its links get no session, and lead to no other app's scheme. */
function openHtmlLink(url: string) {
  if (OPENED_ADDRESS.test(url)) void openUrl(url, undefined, false)
  // The answer is true for a link that was passed over as well, so Html can't tell the two apart.
  return true
}

function InfoHTML({html}: {html: string}) {
  return <Html {...HTML_LOOK} html={html} onLink={openHtmlLink} />
}

function BidFormBanner({
  element: {id, title, description},
  onPressBanner,
}: {
  element: BannerElement
  onPressBanner(): void
}) {
  // A banner with another id, or without a title, is left out quietly, unlike an unknown element,
  // which is logged.
  if (!title || id !== 'comfort_subscription_banner') return null
  return (
    <ZelkoComfortSubscriptionBanner
      title={title}
      description={description}
      fromPage="bid_form"
      onPress={onPressBanner}
    />
  )
}

function UnknownElement({element}: {element: BidFormElement}) {
  // Logged on mount and not while rendering, so that redrawing the form doesn't repeat the error.
  useMount(() => {
    logger.error(
      {msgData: {name: element.name}, tags: [DomainEnum.KE_ORDER_BID]},
      `${LogTags.BidForm} Unknown bid form element`,
    )
  })
  return null
}

const styles = StyleSheet.create({
  switchRow: {flexDirection: 'row', alignItems: 'center', gap: 16, marginTop: 8},
  switchLabel: {flex: 1},
})
