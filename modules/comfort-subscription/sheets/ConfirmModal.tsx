/*
 * Shows a server-worded question in a sheet and hands the pressed button to the owner, who decides
 * what it means. The sheet's visibility also belongs to the owner and comes in through `sheet`;
 * here it only triggers the report. `AutoBillConfirmModalContent` is a separate block that owners
 * can pass in as a child, between the description and the buttons.
 */
import compact from 'lodash/compact'
import {type PropsWithChildren, type ReactNode, useEffect, useEffectEvent} from 'react'
import {StyleSheet, View} from 'react-native'
import type {ComfortButton, ComfortModalInfo} from '~/entities/ke-profile-entity'
import {
  BOTTOM_SHEET_BORDER_RADIUS,
  Button,
  Image,
  MicroBottomSheetAsModal,
  type ModalSheet,
  TOKENS,
  Typography,
} from '~/shared/ui/uikit'
import {ScrollingSheetBody, useSheetHeightLimits} from '~/shared/ui/uikit-rke'
import {activeScreenEvents} from '../comfortAnalytics'
import {buttonVariant} from '../serverLooks'
import {IconItems} from '../tariffs/IconItems'

interface Props extends PropsWithChildren {
  sheet: ModalSheet
  modalInfo?: ComfortModalInfo | null
  subtitle?: ReactNode
  analyticsWidgetState?: string
  /** While the request of a pressed button runs. */
  isBusy?: boolean
  /** It is for the owner to close the sheet. */
  onPressButton(button: ComfortButton): void
}

/** A question that the server has worded, with the server's buttons. */
export function ConfirmModal({
  sheet,
  modalInfo,
  subtitle,
  analyticsWidgetState,
  isBusy,
  onPressButton,
  children,
}: Props) {
  // Without `modalInfo` all four are undefined, and `compact` turns missing buttons into an empty
  // list. Button texts serve as React keys, so they need to differ within one question.
  const {image, title, description, buttons} = modalInfo ?? {}
  const heightLimits = useSheetHeightLimits()

  // The reports count it to the active subscription wherever it is asked.
  const reportShown = useEffectEvent(() =>
    activeScreenEvents.shown(title ?? '', {widget_state: analyticsWidgetState}),
  )
  // Runs on mounting and on each change of visibility, but reports only openings, so a sheet
  // opened twice is reported twice.
  useEffect(() => {
    if (sheet.isVisible) reportShown()
  }, [sheet.isVisible])

  return (
    <MicroBottomSheetAsModal
      {...sheet.props}
      type="contentHeight"
      transparentHandle={!!image}
      contentContainerStyle={heightLimits}
      testID="comfort_confirm_sheet"
    >
      <ScrollingSheetBody
        picture={!!image && <Image source={{uri: image}} style={styles.picture} />}
        buttons={compact(buttons).map(button => (
          <Button
            key={button.text}
            variant={buttonVariant(button.color)}
            disabled={isBusy}
            onPress={() => onPressButton(button)}
          >
            {button.text}
          </Button>
        ))}
      >
        <Typography font="HeadingM">{title}</Typography>
        {subtitle}
        {!!description && <Typography font="BodyL">{description}</Typography>}
        {children}
      </ScrollingSheetBody>
    </MicroBottomSheetAsModal>
  )
}

/**
 * The items decide whether the block exists: with none, even a filled `itemsHeader` is not shown.
 * The background is optional, and a false entry in the style array is ignored.
 */
export function AutoBillConfirmModalContent({
  modalInfo,
  withBackground,
}: Pick<Props, 'modalInfo'> & {withBackground?: boolean}) {
  if (!modalInfo?.items?.length) return null
  return (
    <View style={[styles.items, withBackground && styles.panel]}>
      {!!modalInfo.itemsHeader && <Typography font="BodyLSemiBold">{modalInfo.itemsHeader}</Typography>}
      <IconItems items={modalInfo.items} />
    </View>
  )
}

const {colors, radius, spaces} = TOKENS

const styles = StyleSheet.create({
  picture: {flex: 1, borderRadius: BOTTOM_SHEET_BORDER_RADIUS},
  items: {gap: spaces.m[3]},
  panel: {padding: spaces.m[4], borderRadius: radius.m, backgroundColor: colors.g200},
})
