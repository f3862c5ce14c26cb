/*
 * Lists the payout methods of the offers history, each with a radio, and below them the rows that
 * add another one. A tap on a saved method changes only local state; the button then sends that
 * choice, reloads the history and closes the sheet. A tap on an adding row either opens the bank
 * sheet or asks the server for a card page and opens its link. The requests need the profile id,
 * and a refused save leaves the sheet open with a toast.
 */
import {useIsMounted, useWriteOnce} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {reloadShown} from '@vandro/ke-common/loading/queryCache'
import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import {openPortal} from '@vandro/rke-navigation'
import {nonNullable} from '@vandro/utils'
import {tryOpenLink} from '@vandro/utils-rn'
import {useAtomValue} from 'jotai'
import {type PropsWithChildren, useState} from 'react'
import {Pressable, View} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {createSheetPortal, TitledSheetBody} from '~/shared/route-sheet'
import {Button, createStyleSheet, Radio, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24Plus} from '~/shared/ui/uikit/icons'
import {reloadOffersHistory, useOffersHistory} from '../history/useOffersHistory'
import {OFFER_READERS} from '../offer/offerRecords'
import {MethodPicture} from './MethodPicture'
import {
  useAddPrepOrderOfferWithdrawalMethodBankCardMutation,
  useSaveSelectedPrepOrderOfferWithdrawalMethodMutation,
} from './payout.generated'
import {
  isSaved,
  logPayoutFailure,
  PAYOUT,
  payoutReports,
  showPayoutFailure,
  WITHDRAWAL_METHOD_MODAL_ROUTE,
  WITHDRAWAL_SBP_SELECT_MODAL_ROUTE,
} from './payoutSheets'

interface Method {
  type?: string | null
  publicId?: string | null
  title?: string | null
  subtitle?: string | null
  iconLink?: string | null
}

/**
 * Applied to the saved methods only: one of another type gets no row and isn't among the reported
 * titles. The adding rows aren't narrowed down this way.
 */
const isPrepOrderOfferWithdrawalMethod = ({type}: Method) => type === 'CARD' || type === 'SBP'

function WithdrawalMethods({close}: {close(): void}) {
  const prepId = useAtomValue(profileIdAtom)
  const {data} = useOffersHistory()
  const block = data?.withdrawalMethodModal
  const saved: Method[] = block?.methods?.filter(nonNullable).filter(isPrepOrderOfferWithdrawalMethod) ?? []
  const addItems: Method[] = block?.addMethodBlock?.filter(nonNullable) ?? []
  // The titles go out in the order of the rows, saved methods first, and a missing title still
  // takes its place in the list.
  const report = payoutReports(
    data,
    'withdrawal_method_modal',
    [...saved, ...addItems].map(({title}) => title ?? ''),
  )

  // A choice holds until the server's list changes, as it does when a card has been linked.
  const [choice, setChoice] = useState({block, publicId: block?.selectedPublicId})
  // Blocks are compared by reference. If A is selected on the server and the user taps B, B is
  // checked; once a reload brings a new block object, the stored choice no longer matches and that
  // block's own selection counts, until the next tap.
  const publicId = choice.block === block ? choice.publicId : block?.selectedPublicId

  const addMethod = useWithdrawalMethodAction()
  const {mutateAsync} = useSaveSelectedPrepOrderOfferWithdrawalMethodMutation()
  // The reload option at the end skips reloadShown when its flag is true, because the save itself
  // has already reloaded the history by then.
  const [save, isSaving] = useRetriedSave(
    async (id: string) => {
      // Without a profile the save ends here: nothing is reported or sent, and the sheet stays
      // open.
      if (!prepId) return
      report.save(saved.find(method => method.publicId === id)?.title ?? '')
      const answer = await mutateAsync({prepId, publicId: id})
      // isSaved has already shown the toast for a refusal, so all that is left is to keep the
      // sheet open for another try.
      if (!isSaved(answer?.saveSelectedPrepOrderOfferWithdrawalMethod)) return
      // Awaited, so the sheet closes only once the reload has resolved.
      await reloadOffersHistory(prepId)
      close()
    },
    PAYOUT,
    {reload: wasSaved => wasSaved || reloadShown(OFFER_READERS)},
  )

  function choose(method: Method) {
    report.select(method.title ?? '')
    // The block is stored along with the id, since the choice is valid only for the list it was
    // made from.
    setChoice({block, publicId: method.publicId})
  }

  function add(item: Method) {
    // Reports a fixed label instead of the row's title: SBP has its own, and every other type
    // counts as a new card.
    report.select(item.type === 'SBP' ? 'СБП' : 'Новая карта')
    addMethod(item)
  }

  // Without a button text there is no button, so a choice can be made but not sent. The radio
  // calls the same handler as its row, so a tap on either does the same.
  return (
    <TitledSheetBody
      title={block?.title}
      buttons={
        !!block?.buttonText && (
          <Button
            variant="primaryDark"
            disabled={!publicId || isSaving}
            onPress={() => publicId && save(publicId)}
          >
            {block.buttonText}
          </Button>
        )
      }
    >
      {saved.map(method => (
        <MethodRow key={method.publicId} method={method} fonts={['BodyL', 'BodyS']} onPress={choose}>
          <Radio variant="primary" checked={method.publicId === publicId} onChange={() => choose(method)} />
        </MethodRow>
      ))}
      {addItems.map(item => (
        <MethodRow
          key={`${item.type} ${item.title}`}
          method={item}
          fonts={['HeadingXS', 'BodyMCompact']}
          onPress={add}
        >
          <Icon24Plus />
        </MethodRow>
      ))}
    </TitledSheetBody>
  )
}

/** A card is linked on a page outside the app, which comes back with a link to the offers history. */
function useWithdrawalMethodAction() {
  const prepId = useAtomValue(profileIdAtom)
  const isMounted = useIsMounted()
  const {mutateAsync} = useAddPrepOrderOfferWithdrawalMethodBankCardMutation()

  const [linkCard] = useWriteOnce(async (id: string) => {
    // Taken before the request, so that a change of account during the wait can be noticed
    // afterwards.
    const account = watchAccount()
    // A failure is caught and logged here, so the checks below still run and the user gets to see
    // a toast.
    const answer = await mutateAsync({prepId: id}).catch(logPayoutFailure)
    // Whoever has left the sheet does something else by now, and without the page nothing is linked.
    if (!account.isCurrent() || !isMounted()) return
    const page = answer?.addPrepOrderOfferWithdrawalMethodBankCard?.redirectUrl
    // Called without a message, so the toast shows its general text. The history isn't reloaded in
    // this case.
    if (!page) return showPayoutFailure()
    tryOpenLink(page)
    await reloadOffersHistory(id)
  })

  // The bank sheet reads the profile itself, so opening it needs none here. Any other non-empty
  // type is treated as a card; without a type or a profile the tap does nothing.
  return ({type}: Method) => {
    if (type === 'SBP') openPortal(WITHDRAWAL_SBP_SELECT_MODAL_ROUTE)
    else if (type && prepId) linkCard(prepId)
  }
}

/**
 * The fonts come as a pair, title first. The children are drawn after the texts, at the end of the
 * row.
 */
interface RowProps extends PropsWithChildren {
  method: Method
  fonts: [title: 'BodyL' | 'HeadingXS', subtitle: 'BodyS' | 'BodyMCompact']
  onPress(method: Method): void
}

function MethodRow({method, fonts: [titleFont, subtitleFont], onPress, children}: RowProps) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Pressable style={styles.row} onPress={() => onPress(method)}>
      {!!method.iconLink && <MethodPicture uri={method.iconLink} />}
      <View style={styles.texts}>
        <Typography font={titleFont}>{method.title}</Typography>
        {!!method.subtitle && (
          <Typography font={subtitleFont} color="g450">
            {method.subtitle}
          </Typography>
        )}
      </View>
      {children}
    </Pressable>
  )
}

/** Chooses where the held money is paid to, or adds a way. */
export const WithdrawalMethodModal = createSheetPortal(WITHDRAWAL_METHOD_MODAL_ROUTE, WithdrawalMethods, {
  type: 'contentHeight',
  testID: 'payout_sheet',
})

/**
 * The texts take all the width that is left, which pushes the radio or the plus to the edge. The
 * minimum height keeps a row without a subtitle from getting too low to tap.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  row: {flexDirection: 'row', alignItems: 'center', gap: spaces[4], minHeight: 44},
  texts: {flex: 1},
}))
