/*
 * Shows the referral offer in a bottom sheet, with all its texts and links taken from the banner's
 * data. The parent controls the visibility. The main button shares a message or opens a link, and
 * the optional second one leads to the details.
 */
import {openShareScreen} from '@vandro/ke-common/openShareScreen'
import {openUrl} from '@vandro/rke-navigation'
import {Image, View} from 'react-native'
import type {ReferralBanner} from '~/entities/interface-data'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {ModalShutter, NativeButton, R, Text, Typography} from '~/shared/ui/uikit-rke'

interface Props {
  isVisible: boolean
  referral: ReferralBanner
  onClose(): void
}

/** The offer to invite a colleague. */
export function ReferralModal({isVisible, referral, onClose}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {title, caption, link, secondaryLink, shareTitle, shareMessage} = referral

  // The sheet is asked to close before the page opens. Without a second link the button only
  // closes it.
  function openDetails() {
    onClose()
    if (secondaryLink) void openUrl(secondaryLink, title, false)
  }

  // Sharing needs both the title and the message. With a title but an empty message, for example,
  // the banner's link is opened instead. Unlike the details button, this one doesn't call onClose.
  function invite() {
    if (shareTitle && shareMessage) void openShareScreen({title: shareTitle, message: shareMessage})
    else void openUrl(link, title, false)
  }

  // The second button appears only when the data has a text for it, while the main one is always
  // there.
  return (
    <ModalShutter
      hideCloseButton
      headerWithDash
      isVisible={isVisible}
      containerStyles={styles.sheet}
      headerContainerStyles={styles.dash}
      onClose={onClose}
    >
      <Image source={R.images.referralModalBanner} resizeMode="contain" style={styles.picture} />
      <View style={styles.content}>
        <Text style={Typography.title.l.bold}>{title}</Text>
        <Text style={styles.caption}>{caption}</Text>
        {!!referral.secondaryButtonText && (
          <NativeButton
            secondary
            text={referral.secondaryButtonText}
            style={styles.button}
            labelStyle={Typography.button.l.medium}
            onPress={openDetails}
          />
        )}
        <NativeButton
          text={referral.buttonText}
          style={[styles.button, styles.main]}
          labelStyle={Typography.button.l.medium}
          onPress={invite}
        />
      </View>
    </ModalShutter>
  )
}

/**
 * The dash lies over the picture instead of pushing it down, so the picture begins at the sheet's
 * top edge. The hidden overflow cuts it to the rounded corners.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  sheet: {borderTopLeftRadius: radii.xxl, borderTopRightRadius: radii.xxl, overflow: 'hidden'},
  dash: {position: 'absolute', left: 0, right: 0},
  picture: {width: '100%', height: 204, borderRadius: radii.xxl, backgroundColor: '#F1F2FC'},
  content: {gap: spaces[2], padding: spaces[6]},
  caption: {...Typography.body.l.regular, marginBottom: spaces[4]},
  button: {height: 60, borderRadius: radii.m},
  main: {backgroundColor: colors.g500},
}))
