/*
 * Shows the banks of the offers history in a searchable list and adds the chosen one as a payout
 * method. A tap only remembers the bank's id; the button sends it, and on success both this sheet
 * and the method sheet beneath it close. The search narrows the list on the device, without a
 * request. Three refs work together to scroll the search field to the top when the list changes
 * its size while the field has the focus.
 */
import {useIsMounted} from '@vandro/hooks'
import {reloadShown} from '@vandro/ke-common/loading/queryCache'
import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import {rkeNavigation} from '@vandro/rke-navigation'
import {nonNullable} from '@vandro/utils'
import {useAtomValue} from 'jotai'
import {useRef, useState} from 'react'
import {type FlatList, Pressable, View} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {createSheetPortal} from '~/shared/route-sheet'
import {
  Avatar,
  BottomBar,
  Button,
  createStyleSheet,
  Input,
  MicroBottomSheetFlatList,
  Radio,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon24Search} from '~/shared/ui/uikit/icons'
import {KeyboardWrapper} from '~/shared/ui/uikit/keyboard/KeyboardWrapper'
import {useOffersHistory} from '../history/useOffersHistory'
import {OFFER_READERS} from '../offer/offerRecords'
import {WarningMessageAlert} from '../WarningMessageAlert'
import {useAddPrepOrderOfferWithdrawalMethodSBPMutation} from './payout.generated'
import {
  isSaved,
  PAYOUT,
  payoutReports,
  WITHDRAWAL_METHOD_MODAL_ROUTE,
  WITHDRAWAL_SBP_SELECT_MODAL_ROUTE,
} from './payoutSheets'

/**
 * The id is required because it serves as the list key, marks the chosen row and is what the
 * server gets. The name and the icon may be missing.
 */
interface Bank {
  publicId: string
  name?: string | null
  iconLink?: string | null
}

/**
 * Builds the method's name for the reports, so that choosing and saving a bank give the same text:
 * a bank named "Банк" becomes "СБП Банк".
 */
const methodNameOf = (bank?: Bank) => `СБП ${bank?.name ?? ''}`

function SbpBanks({close}: {close(): void}) {
  const styles = useStyleSheet(styleSheet)
  const prepId = useAtomValue(profileIdAtom)
  const {data} = useOffersHistory()
  const block = data?.withdrawalMethodModal?.sbpSelectionBlock
  const banks = block?.banks?.filter(nonNullable) ?? []
  const [search, setSearch] = useState('')
  // Kept apart from the search: a chosen bank that the search then hides stays chosen, and the
  // button still saves it.
  const [bankPublicId, setBankPublicId] = useState<string>()
  const report = payoutReports(data, 'withdrawal_sbp_select_modal')

  const isMounted = useIsMounted()
  const {mutateAsync} = useAddPrepOrderOfferWithdrawalMethodSBPMutation()
  // Here the reload option calls reloadShown whatever the outcome, as the save itself doesn't
  // reload the history.
  const [save, isSaving] = useRetriedSave(
    async (id: string) => {
      if (!prepId) return
      report.save(methodNameOf(banks.find(bank => bank.publicId === id)))
      const answer = await mutateAsync({prepId, bankPublicId: id})
      // The answer is judged first, so a refusal shows its toast even after the sheet has been
      // left. The mounted check then keeps a late success from closing a method sheet that the
      // user has opened again meanwhile.
      if (!isSaved(answer?.addPrepOrderOfferWithdrawalMethodSBP) || !isMounted()) return
      // The method sheet is closed by its route, because the close function at hand belongs to
      // this sheet only.
      rkeNavigation.closePortal(WITHDRAWAL_METHOD_MODAL_ROUTE)
      close()
    },
    PAYOUT,
    {reload: () => reloadShown(OFFER_READERS)},
  )

  // Nothing is sent yet, so the user can change the bank freely and each tap is reported.
  function choose(bank: Bank) {
    report.select(methodNameOf(bank))
    setBankPublicId(bank.publicId)
  }

  // These are refs because the scrolling reads them outside rendering, and a change in them needs
  // no new render.
  const list = useRef<FlatList<Bank>>(null)
  const searchTop = useRef(0)
  const isSearching = useRef(false)

  // On a small phone the keyboard leaves no room for both the texts above the search and the banks below it.
  function makeRoomForBanks() {
    // Runs at each layout of the list, such as when the keyboard takes a part of its height.
    // Without the focus check the first layout would scroll too and hide the texts above the
    // search. The jump isn't animated, so it doesn't lag behind the keyboard.
    if (isSearching.current) list.current?.scrollToOffset({offset: searchTop.current, animated: false})
  }

  // Spaces around the text and its case don't matter: " Банк " is searched as "банк" and is found
  // anywhere in a name. A search of spaces alone shows every bank.
  const wanted = search.trim().toLowerCase()
  return (
    <KeyboardWrapper>
      <MicroBottomSheetFlatList
        ref={list}
        onLayout={makeRoomForBanks}
        data={banks.filter(({name}) => (name ?? '').toLowerCase().includes(wanted))}
        keyExtractor={bank => bank.publicId}
        renderItem={({item}) => (
          <SbpBankItem bank={item} isChosen={item.publicId === bankPublicId} onPress={choose} />
        )}
        ListHeaderComponent={
          <View style={styles.header}>
            <Typography font="HeadingM">{block?.title}</Typography>
            {!!block?.subtitle && (
              <Typography font="BodyL" color="g450">
                {block.subtitle}
              </Typography>
            )}
            <WarningMessageAlert warningMessage={block?.warningMessage} />
            <View
              onLayout={({nativeEvent: {layout}}) => {
                // The position is relative to the header, which starts at the top of the list's
                // content, so it can serve as a scroll offset: with 180 points of texts and gaps
                // above the field, the list scrolls to 180. It is measured again when those texts
                // change their height.
                searchTop.current = layout.y
              }}
            >
              <Input
                placeholder={block?.searchPlaceholder ?? ''}
                value={search}
                trailing={<Icon24Search />}
                onChangeText={setSearch}
                onFocus={() => {
                  // Set as soon as the field gets the focus, so that it is ready for the layout
                  // that the keyboard causes.
                  isSearching.current = true
                }}
                onBlur={() => {
                  isSearching.current = false
                }}
              />
            </View>
          </View>
        }
        contentContainerStyle={styles.list}
      />
      <BottomBar useDivider={false}>
        <Button
          variant="primaryDark"
          disabled={!bankPublicId || isSaving}
          onPress={() => bankPublicId && save(bankPublicId)}
        >
          {block?.buttonText ?? ''}
        </Button>
      </BottomBar>
    </KeyboardWrapper>
  )
}

/**
 * Only the chosen bank has a radio; the tap is handled by the whole row. Without an icon link the
 * avatar gets no source at all, rather than one with an empty address.
 */
function SbpBankItem({bank, isChosen, onPress}: {bank: Bank; isChosen: boolean; onPress(bank: Bank): void}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Pressable style={styles.row} onPress={() => onPress(bank)}>
      <Avatar circled size="s" source={bank.iconLink ? {uri: bank.iconLink} : undefined} />
      <Typography font="HeadingXS" style={styles.name}>
        {bank.name}
      </Typography>
      {isChosen && <Radio checked variant="primary" />}
    </Pressable>
  )
}

/** Adds a fast bank payment as the payout method: the specialist only names the bank. */
export const WithdrawalSbpSelectModal = createSheetPortal(WITHDRAWAL_SBP_SELECT_MODAL_ROUTE, SbpBanks, {
  type: 'fullHeight',
  testID: 'banks_sheet',
})

const styleSheet = createStyleSheet(({theme: {grids, spaces}}) => ({
  list: {gap: spaces[1], paddingHorizontal: grids.containerHorizontalContent},
  header: {gap: spaces[4], marginBottom: spaces[3]},
  row: {flexDirection: 'row', alignItems: 'center', gap: spaces[4], paddingVertical: spaces[1]},
  name: {flex: 1},
}))
