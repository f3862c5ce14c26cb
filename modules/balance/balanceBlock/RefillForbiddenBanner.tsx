/*
 * Draws a warning in place of the top-up and, if there is more to tell, a sheet with the details.
 * Two separate actions may come with the data: the outer one is a link in the warning itself, the
 * one inside `modal` is a button in the sheet. Both are optional, as is the sheet.
 */
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {tryOpenLink} from '@vandro/utils-rn'
import {Pressable} from 'react-native'
import type {BalanceRefillForbidden} from '~/entities/interface-data'
import {
  BottomBar,
  Button,
  ButtonsGroup,
  InfoBlock,
  MicroBottomSheetAsModal,
  TextAction,
  Typography,
  useModalSheet,
} from '~/shared/ui/uikit'
import {Icon24AlertCircle} from '~/shared/ui/uikit/icons'
import {ScrollingSheetBody} from '~/shared/ui/uikit-rke'

/** Stands in the place of the amount form, and tells why there is no top-up. */
export function RefillForbiddenBanner({data: {banner, action}}: {data: BalanceRefillForbidden}) {
  // Stands above the early return because hooks must run in the same order at each render, with a
  // banner or without.
  const sheet = useModalSheet()
  if (!banner) return null
  const {modal} = banner
  const modalAction = modal?.action

  function askSupport() {
    // Leads to the chat first and then closes the sheet, which would otherwise stay open over the
    // chat.
    rkeNavigation.goTo(NAVIGATION.SupportChat)
    sheet.close()
  }

  // The support button is there in any case, so the sheet has a way onward even without an action
  // of its own.
  const buttons = (
    <BottomBar useDivider={false}>
      <ButtonsGroup flexDirection="column">
        {modalAction && (
          <Button variant="primaryDark" onPress={() => tryOpenLink(modalAction.url)}>
            {modalAction.label}
          </Button>
        )}
        <Button variant="secondary" onPress={askSupport}>
          Поддержка
        </Button>
      </ButtonsGroup>
    </BottomBar>
  )

  // Without `modal` the `onPress` is undefined: a press on the warning does nothing, though its
  // own link still works.
  return (
    <>
      <Pressable testID="refill_forbidden" onPress={modal && sheet.open}>
        <InfoBlock
          variant="warning"
          icon={<Icon24AlertCircle />}
          action={action && <TextAction onPress={() => tryOpenLink(action.url)}>{action.label}</TextAction>}
        >
          {banner.description}
        </InfoBlock>
      </Pressable>
      {modal && (
        <MicroBottomSheetAsModal {...sheet.props} type="contentHeight">
          <ScrollingSheetBody footer={buttons}>
            <Typography font="HeadingM">Пополнение баланса</Typography>
            <Typography font="BodyL">{modal.description}</Typography>
            {modal.list?.map(line => (
              <Typography key={line} font="BodyL">{`• ${line}`}</Typography>
            ))}
          </ScrollingSheetBody>
        </MicroBottomSheetAsModal>
      )}
    </>
  )
}
