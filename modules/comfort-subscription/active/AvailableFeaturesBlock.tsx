import compact from 'lodash/compact'
import {useState} from 'react'
import {View} from 'react-native'
import type {
  ComfortActiveFeature,
  ComfortActiveScreen,
  ComfortButton,
  ComfortModalInfo,
} from '~/entities/ke-profile-entity'
import {
  Button,
  createStyleSheet,
  MicroBottomSheetAsModal,
  showToast,
  TOKENS,
  Typography,
  useModalSheet,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {ScrollingSheetBody} from '~/shared/ui/uikit-rke'
import {COMFORT_ACTION} from '../comfortActions'
import {ComfortSubscriptionFeatures} from '../features/ComfortSubscriptionFeatures'
import {ServerIcon} from '../serverLooks'
import {Card} from './Card'
import {
  InsurancePolicyDownloadModal,
  reportPolicyDownload,
  tellOfFailedDownload,
  usePolicyDownload,
} from './insurancePolicy'
import {Notices} from './Notices'

interface Props {
  subscription: ComfortActiveScreen
}

/** What needs attention, and what the subscription gives now. */
export function AvailableFeaturesBlock({subscription}: Props) {
  const {featureBlock} = subscription
  const [policies, setPolicies] = useState<ComfortModalInfo | null>()
  const {downloading, download} = usePolicyDownload()

  function downloadFirstDocument({modalInfo}: ComfortActiveFeature) {
    reportPolicyDownload()
    const document = modalInfo?.items?.[0]
    if (document?.code) void download(document)
    else tellOfFailedDownload()
  }

  function onPressButton(feature: ComfortActiveFeature, {action}: ComfortButton) {
    if (action === COMFORT_ACTION.DOWNLOAD) downloadFirstDocument(feature)
    else if (action === COMFORT_ACTION.OPEN_DOWNLOAD_MODAL) setPolicies(feature.modalInfo)
    else showToast('Что-то пошло не так', {design: 'danger'})
  }

  return (
    <Card>
      <Notices subscription={subscription} />
      <Typography font="HeadingS">{featureBlock?.title}</Typography>
      {compact(featureBlock?.items).map(feature => (
        <ActiveFeature
          key={feature.title}
          feature={feature}
          isDownloading={!!downloading}
          onPressButton={button => onPressButton(feature, button)}
        />
      ))}
      <AllFeaturesBlock subscription={subscription} />
      {!!policies && <InsurancePolicyDownloadModal modalInfo={policies} onClose={() => setPolicies(null)} />}
    </Card>
  )
}

interface FeatureProps {
  feature: ComfortActiveFeature
  isDownloading: boolean
  onPressButton(button: ComfortButton): void
}

function ActiveFeature({
  feature: {icon, title, description, value, buttons},
  isDownloading,
  onPressButton,
}: FeatureProps) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.feature}>
      <View style={styles.tile}>
        <ServerIcon name={icon} color={TOKENS.colors.g400} />
      </View>
      <View style={styles.texts}>
        <Typography font="BodyMCompact">{title}</Typography>
        {!!description && (
          <Typography font="BodyS" color="g450">
            {description}
          </Typography>
        )}
        {!!value && <Typography font="HeadingS">{value}</Typography>}
      </View>
      {compact(buttons).map(button => (
        <Button
          key={button.icon}
          testID={button.action ?? undefined}
          variant="tertiary"
          size="s"
          iconOnly
          loading={isDownloading && button.action === COMFORT_ACTION.DOWNLOAD}
          onPress={() => onPressButton(button)}
        >
          <ServerIcon name={button.icon} />
        </Button>
      ))}
    </View>
  )
}

function AllFeaturesBlock({subscription: {moreFeatures, features}}: Props) {
  const sheet = useModalSheet()
  if (!moreFeatures) return null
  return (
    <>
      <Button variant="secondary" size="s" onPress={sheet.open}>
        {moreFeatures.button?.text}
      </Button>
      <MicroBottomSheetAsModal {...sheet.props} type="fullHeight">
        <ScrollingSheetBody
          header={<Typography font="HeadingM">{moreFeatures.modalInfo?.title}</Typography>}
          buttons={
            <Button variant="secondary" onPress={sheet.close}>
              Закрыть
            </Button>
          }
        >
          <ComfortSubscriptionFeatures features={features} />
        </ScrollingSheetBody>
      </MicroBottomSheetAsModal>
    </>
  )
}

const TILE = 56

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  feature: {flexDirection: 'row', alignItems: 'center', gap: spaces[3]},
  tile: {
    width: TILE,
    height: TILE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: TILE / 2,
    backgroundColor: colors.g200,
  },
  texts: {flex: 1},
}))
