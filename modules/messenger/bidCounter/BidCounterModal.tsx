/*
 * Shows a newcomer's bid counter in a bottom sheet, with coloured text blocks and buttons that the
 * server describes. The query result decides whether the sheet is drawn at all; a press may follow
 * a link, close the sheet, or both. Closing from a button or the back action goes through the
 * sheet's ref, and onClosed then sets the state that removes everything. Colours and icons arrive
 * as names and are looked up in the maps below.
 */
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {IS_ANDROID} from '@vandro/utils-rn'
import {useAtomValue} from 'jotai'
import {useRef, useState} from 'react'
import {Text, View} from 'react-native'
import {handleDeepLink} from '~/entities/deep-links'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {AboveScreens} from '~/shared/route-sheet'
import {
  type BottomSheetRef,
  BottomSheetScrollView,
  BottomSheetWrapper,
  createStyleSheet,
  TOKENS,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon24Heart, Icon24Unlock, Icon24Zap} from '~/shared/ui/uikit/icons'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {GlobalStyles, NativeButton, Typography as OlderFonts} from '~/shared/ui/uikit-rke'
import {Tokens} from '~/shared/ui/uikit-rke/tokens/Tokens'
import {BidCounter} from './BidCounter'
import {type KeProfileNewbieBidCounterQuery, useKeProfileNewbieBidCounterQuery} from './bidCounter.generated'

type Allowance = NonNullable<KeProfileNewbieBidCounterQuery['keProfileNewbieBidCounter']>

/**
 * One block and one button get the lower sheet; a second of either takes the higher one. Dynamic
 * sizing is off, so the content does not change these heights.
 */
const LOW = ['60%']
const HIGH = ['90%']

/** Tells a newcomer, after a bid, how many are left. */
export function BidCounterModal() {
  const dispatch = useAppDispatch()
  const styles = useStyleSheet(styleSheet)
  const sheet = useRef<BottomSheetRef>(null)
  const {data, isFetching} = useKeProfileNewbieBidCounterQuery({prepId: useAtomValue(profileIdAtom)})
  // Lives above the null return, so a closed sheet stays closed while this component is mounted,
  // even when the query runs again.
  const [isClosed, setIsClosed] = useState(false)
  const allowance = data?.keProfileNewbieBidCounter
  // Older data may still be there during a refetch; it is held back so that an outdated count is
  // not shown. Hooks must stay above this line, since React needs the same ones in each render.
  if (isFetching || !allowance || isClosed) return null

  // Either list may be missing; an empty array lets the length checks below treat that like an
  // empty list.
  const blocks = allowance.textBlocks ?? []
  const buttons = allowance.buttons ?? []

  // The link goes first and is not awaited, so the sheet starts to close without waiting for
  // whatever the link opens.
  function press({url, isNeedClose}: (typeof buttons)[number]) {
    if (url) void dispatch(handleDeepLink(url))
    if (isNeedClose) sheet.current?.close()
  }

  return (
    <AboveScreens onBack={() => sheet.current?.close()}>
      <BottomSheetWrapper
        ref={sheet}
        snapPoints={blocks.length > 1 || buttons.length > 1 ? HIGH : LOW}
        enableDynamicSizing={false}
        onClosed={() => setIsClosed(true)}
      >
        <View style={styles.content}>
          <BottomSheetScrollView contentContainerStyle={styles.column}>
            <BidCounter {...allowance.counter} style={styles.counter} />
            {blocks.map(block => (
              <TextBlock key={block.text} {...block} />
            ))}
            {buttons.length === 0 && <BottomFrame />}
          </BottomSheetScrollView>
          {buttons.length > 0 && (
            <BottomFrame style={styles.buttons}>
              {buttons.map(button => (
                <NativeButton
                  key={button.label}
                  text={button.label}
                  secondary={button.backgroundColor === 'GRAY'}
                  labelStyle={[
                    GlobalStyles.boldButtonText,
                    button.backgroundColor === 'GRAY' && styles.blackLabel,
                  ]}
                  onPress={() => press(button)}
                />
              ))}
            </BottomFrame>
          )}
        </View>
      </BottomSheetWrapper>
    </AboveScreens>
  )
}

/**
 * Keyed by unknown so that any server value can be looked up, a missing one included. A name
 * outside the map falls back to g100 in TextBlock.
 */
const BACKGROUNDS = new Map<unknown, string>([
  ['BLACK', Tokens.color.g500],
  ['BLUE', '#EDF5FF'],
  ['GRAY', Tokens.color.g450],
])

/**
 * A name outside this map gives no picture, and the block then leaves out the whole 32 by 32 box.
 */
const PICTURES = new Map<unknown, typeof Icon24Heart>([
  ['HEART_ICON', Icon24Heart],
  ['LIGHTNING_ICON', Icon24Zap],
  ['UNLOCK_ICON', Icon24Unlock],
])

function TextBlock({title, text, backgroundColor, icon}: NonNullable<Allowance['textBlocks']>[number]) {
  const styles = useStyleSheet(styleSheet)
  const Picture = PICTURES.get(icon)
  return (
    <View style={[styles.block, {backgroundColor: BACKGROUNDS.get(backgroundColor) ?? Tokens.color.g100}]}>
      {Picture && (
        <View style={styles.picture}>
          <Picture color={TOKENS.colors.g500} />
        </View>
      )}
      <View style={styles.texts}>
        {title ? <Text style={styles.title}>{title}</Text> : null}
        <Text style={styles.text}>{text}</Text>
      </View>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces, radii}}) => ({
  content: {flex: 1, gap: spaces[2], paddingHorizontal: spaces[4]},
  column: {gap: spaces[2]},
  counter: {paddingVertical: spaces[2]},
  block: {flexDirection: 'row', gap: spaces[3], padding: spaces[4], borderRadius: radii.m},
  picture: {width: 32, height: 32, alignItems: 'center', justifyContent: 'center'},
  texts: {flex: 1, justifyContent: 'center', gap: spaces[1]},
  title: {...OlderFonts.body.m.bold, color: Tokens.color.blackAlpha84},
  text: {...OlderFonts.body.m.regular, color: Tokens.color.blackAlpha84},
  buttons: {gap: spaces[2], paddingBottom: IS_ANDROID ? spaces[4] : 0},
  blackLabel: {color: 'black'},
}))
