/*
 * Shows one feature of the subscription in a sheet, with its picture, texts and disclaimers. The
 * parts are optional, and those the server left out aren't drawn. The button closes the sheet
 * through its ref, and the parent hears of it from onClosed, so it should keep the component
 * mounted until then.
 */
import {useEffect, useRef} from 'react'
import {StyleSheet} from 'react-native'
import type {KePrepComfortSubscriptionFeature} from '~/entities/ke-profile-entity'
import {LoopingVideo} from '~/platform/video'
import {Button, Image, MicroBottomSheetAsModal, type MicroBottomSheetRef, Typography} from '~/shared/ui/uikit'
import {ScrollingSheetBody} from '~/shared/ui/uikit-rke'
import {offerScreenEvents} from '../comfortAnalytics'
import {ComfortSubscriptionDisclaimer} from '../sheets/disclaimers'

interface Props {
  feature: KePrepComfortSubscriptionFeature
  onClose(): void
}

export function ComfortSubscriptionFeatureModal({feature, onClose}: Props) {
  const {id, video, image, fullTitle, fullConditionText, fullDescription, disclaimers} = feature
  const sheet = useRef<MicroBottomSheetRef>(null)

  // An effect with dependencies rather than a mount hook: if another feature is passed to a
  // mounted sheet, that one is reported too. A new object with the same id and texts is not.
  useEffect(() => {
    offerScreenEvents.shown(id ?? '', {widget_state: `${fullTitle ?? ''} ${fullDescription ?? ''}`})
  }, [id, fullTitle, fullDescription])

  // The video wins when there are both. With neither, picture is false, which also keeps the
  // sheet's handle from being transparent.
  const picture = video ? (
    <LoopingVideo uri={video} />
  ) : (
    !!image && <Image source={{uri: image}} style={StyleSheet.absoluteFill} />
  )
  return (
    <MicroBottomSheetAsModal
      ref={sheet}
      isVisible
      type="contentHeight"
      transparentHandle={!!picture}
      onClosed={onClose}
    >
      <ScrollingSheetBody
        picture={picture}
        buttons={
          <Button variant="secondary" onPress={() => sheet.current?.close()}>
            Понятно
          </Button>
        }
      >
        {!!fullTitle && <Typography font="HeadingM">{fullTitle}</Typography>}
        {!!fullConditionText && (
          <Typography font="BodyL" color="g450">
            {fullConditionText}
          </Typography>
        )}
        {!!fullDescription && <Typography font="BodyL">{fullDescription}</Typography>}
        {!!disclaimers?.length && <ComfortSubscriptionDisclaimer disclaimers={disclaimers} largeLinks />}
      </ScrollingSheetBody>
    </MicroBottomSheetAsModal>
  )
}
