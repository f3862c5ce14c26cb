import {isEndOfSession} from '@vandro/network/session/watchSession'
import compact from 'lodash/compact'
import {useRef, useState} from 'react'
import {Pressable, View} from 'react-native'
import {
  type ComfortItem,
  type ComfortModalInfo,
  useKePrepComfortSubscriptionPolicyLinkQuery,
} from '~/entities/ke-profile-entity'
import {files} from '~/platform/files'
import {fileViewer} from '~/platform/fileViewer'
import {
  Button,
  createStyleSheet,
  Loader,
  MicroBottomSheetAsModal,
  type MicroBottomSheetRef,
  showToast,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {ScrollingSheetBody, useSheetHeightLimits} from '~/shared/ui/uikit-rke'
import {logFailure} from '../comfortActions'
import {activeScreenEvents} from '../comfortAnalytics'
import {ServerIcon} from '../serverLooks'

async function downloadAndOpenInsurancePolicy({code, subtitle}: ComfortItem) {
  const answer = await useKePrepComfortSubscriptionPolicyLinkQuery.fetcher({code})()
  const policy = answer.me?.profile?.kePrepComfortSubscription?.insurancePolicy
  if (!policy) throw new Error('The answer holds no policy')
  // The name is spelt so for good: a download replaces the file that an earlier one has left.
  const path = files.documentPath(`${subtitle || 'zelko_isurance_policy'}.pdf`)
  await files.write(path, policy)
  await fileViewer.open(path)
}

export const reportPolicyDownload = () => activeScreenEvents.interacted('InsurancePolicyDownload')

export const tellOfFailedDownload = () =>
  showToast('Ошибка скачивания полиса, попробуйте позже', {design: 'danger'})

export function usePolicyDownload() {
  const [downloading, setDownloading] = useState<ComfortItem>()
  async function download(document: ComfortItem) {
    setDownloading(document)
    await downloadAndOpenInsurancePolicy(document).catch(error => {
      logFailure(error, 'Failed to open an insurance policy')
      if (!isEndOfSession(error)) tellOfFailedDownload()
    })
    setDownloading(undefined)
  }
  return {downloading, download}
}

export function InsurancePolicyDownloadModal({
  modalInfo,
  onClose,
}: {
  modalInfo: ComfortModalInfo
  onClose(): void
}) {
  const styles = useStyleSheet(styleSheet)
  const sheet = useRef<MicroBottomSheetRef>(null)
  const {downloading, download} = usePolicyDownload()

  function onPress(document: ComfortItem) {
    // Without a document the row is only there to be read.
    if (!document.code) return
    reportPolicyDownload()
    void download(document)
  }

  return (
    <MicroBottomSheetAsModal
      ref={sheet}
      isVisible
      type="contentHeight"
      contentContainerStyle={useSheetHeightLimits()}
      onClosed={onClose}
    >
      <ScrollingSheetBody
        buttons={
          <Button variant="secondary" onPress={() => sheet.current?.close()}>
            Закрыть
          </Button>
        }
      >
        <Typography font="HeadingM">{modalInfo.title}</Typography>
        {compact(modalInfo.items).map(document => (
          <View key={document.code} style={styles.row}>
            <Pressable
              testID={`policy_${document.code}`}
              role="button"
              style={styles.tile}
              onPress={() => onPress(document)}
            >
              {downloading && downloading.code === document.code ? (
                <Loader size={32} />
              ) : (
                <>
                  <ServerIcon name={document.icon} />
                  <Typography font="BodyS" color="g450" numberOfLines={2} style={styles.caption}>
                    {document.subtitle}
                  </Typography>
                </>
              )}
            </Pressable>
            <View style={styles.texts}>
              <Typography font="BodyL">{document.title}</Typography>
              <Typography font="BodyS" color="g450">
                {document.description}
              </Typography>
            </View>
          </View>
        ))}
      </ScrollingSheetBody>
    </MicroBottomSheetAsModal>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  row: {flexDirection: 'row', alignItems: 'center', gap: spaces[4]},
  tile: {
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spaces[1],
    padding: spaces[2],
    borderRadius: radii.m,
    backgroundColor: colors.g200,
  },
  caption: {textAlign: 'center'},
  texts: {flex: 1, gap: spaces[1]},
}))
