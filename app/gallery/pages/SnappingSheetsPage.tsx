/*
 * Shows two snapping sheets, each mounted in a Portal only while open. One is as tall as its
 * measured content; the other has an address search, two stops and a footer. The first gets its
 * measurements from a hook that is fed by the content's layout. The second takes its footer and
 * its suggest list as component types, not elements. Both pass hide as onClosed, and hide unmounts
 * them.
 */
import type {BottomSheetFooterProps} from '@gorhom/bottom-sheet'
import {Portal} from '@gorhom/portal'
import {noop} from '@vandro/utils'
import {StyleSheet, View} from 'react-native'
import {AutoSuggest} from '~/shared/ui/uikit/components/AutoSuggest/AutoSuggest'
import {Button} from '~/shared/ui/uikit/components/Button/Button'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {
  BottomSheetKeyboardFooter,
  BottomSheetSuggestContainer,
  BottomSheetWrapper,
  type SheetSuggestProps,
  useBottomSheetDynamicSnapPoints,
} from '~/shared/ui/uikit/exports/overlays'
import {Opener} from '../Opener'
import {Specimen} from '../Specimen'

const BY_CONTENT = ['CONTENT_HEIGHT']
/**
 * Stops are counted from 0, so the index of 1 used below means the '90%' one.
 */
const HALF_AND_TALL = ['50%', '90%']
/**
 * Ids start at 0 and house numbers at 1: id 39 is house 40.
 */
const HOUSES = Array.from({length: 40}, (_, index) => ({id: index, text: `Лесная улица, ${index + 1}`}))

function RulesSheet({onClosed}: {onClosed: () => void}) {
  // The content's onLayout reports its height to this hook, and the animated values go on to the
  // wrapper. Without the layout handler, 'CONTENT_HEIGHT' would have no measured height to resolve
  // to.
  const measured = useBottomSheetDynamicSnapPoints(BY_CONTENT)
  return (
    <BottomSheetWrapper
      snapPoints={measured.animatedSnapPoints}
      handleHeight={measured.animatedHandleHeight}
      contentHeight={measured.animatedContentHeight}
      onClosed={onClosed}
    >
      <View testID="rules" style={styles.padded} onLayout={measured.handleContentLayout}>
        <Typography font="HeadingM">Правила игры</Typography>
        <Typography font="BodyL">
          Откликайтесь на заказы и получайте номера. Чем их больше, тем ближе приз.
        </Typography>
      </View>
    </BottomSheetWrapper>
  )
}

/**
 * props comes first, so the suggestions, placeholder and callback set here win over any of the
 * same name from the container. It stands at module level because a component created during
 * render is a new type each time, and React would remount it and lose its state.
 */
const Houses = (props: SheetSuggestProps) => (
  <AutoSuggest
    {...props}
    suggestions={HOUSES}
    inputProps={{placeholder: 'Адрес'}}
    onSuggestionSelected={noop}
  />
)

/**
 * The props carry the animated position that the sheet computes for its footer, so they must be
 * passed on.
 */
const Footer = (props: BottomSheetFooterProps) => (
  <BottomSheetKeyboardFooter {...props}>
    <View style={styles.padded}>
      <Button>Сохранить</Button>
    </View>
  </BottomSheetKeyboardFooter>
)

export default function SnappingSheetsPage() {
  return (
    <Specimen title="BottomSheetWrapper">
      <Opener title="По содержимому">
        {(isShown, hide) =>
          isShown && (
            <Portal>
              <RulesSheet onClosed={hide} />
            </Portal>
          )
        }
      </Opener>
      <Opener title="Поиск адреса">
        {(isShown, hide) =>
          isShown && (
            <Portal>
              <BottomSheetWrapper
                index={1}
                snapPoints={HALF_AND_TALL}
                footerComponent={Footer}
                onClosed={hide}
              >
                <BottomSheetSuggestContainer AutoSuggestComponent={Houses} />
              </BottomSheetWrapper>
            </Portal>
          )
        }
      </Opener>
    </Specimen>
  )
}

const styles = StyleSheet.create({padded: {gap: 12, paddingHorizontal: 24, paddingBottom: 24}})
