/*
 * Shows a bottom sheet with a title, a subtitle and a sample of each ticked checkbox look beside
 * its meaning. The caller owns the texts and the visibility; the sheet reports its closing through
 * `onClose`, where the caller is to clear `isVisible`.
 */
import {NBSP} from '@vandro/utils'
import {useRef} from 'react'
import {View} from 'react-native'
import {
  BottomBar,
  Button,
  Checkbox,
  createStyleSheet,
  MicroBottomSheetAsModal,
  type MicroBottomSheetRef,
  MicroBottomSheetScrollView,
  TextRow,
  TitleRow,
  TOKENS,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon16Minus} from '~/shared/ui/uikit/icons'

/**
 * `variant` goes straight to `Checkbox` and also serves as the React key, so it must differ
 * between entries. `as const` keeps it a literal type that `Checkbox` can accept. The non-breaking
 * spaces keep short words and dashes from being parted from their neighbours at a line end.
 */
const LOOKS = [
  {variant: 'primary', lead: `Вы${NBSP}сами выбрали`, rest: 'эти услуги'},
  {
    variant: 'secondary',
    lead: `Мы${NBSP}добавили`,
    rest: `эти услуги${NBSP}— предполагаем, что вы${NBSP}их${NBSP}тоже оказываете. Если нет${NBSP}— уберите галочки`,
  },
] as const

interface Props {
  title: string
  subtitle: string
  isVisible: boolean
  onClose(): void
}

/** Explains the two looks of a ticked service. */
export function ServiceCheckboxHelpModal({title, subtitle, isVisible, onClose}: Props) {
  const styles = useStyleSheet(styleSheet)
  // Lets the button close the sheet itself. `onClose` is not called from the button, just from the
  // sheet's `onClosed`.
  const sheet = useRef<MicroBottomSheetRef>(null)
  return (
    <MicroBottomSheetAsModal ref={sheet} type="contentHeight" isVisible={isVisible} onClosed={onClose}>
      <MicroBottomSheetScrollView contentContainerStyle={styles.content}>
        <TitleRow noMargin>{title}</TitleRow>
        <TextRow color="g450">{subtitle}</TextRow>
        {LOOKS.map(({variant, lead, rest}) => (
          <TextRow
            key={variant}
            verticalAlign="flex-start"
            leading={
              <View style={styles.sample}>
                <Checkbox checked variant={variant} />
                <Icon16Minus color={TOKENS.colors.g300} />
              </View>
            }
          >
            <Typography font="BodyLSemiBold" color="g500">
              {lead}
            </Typography>{' '}
            {rest}
          </TextRow>
        ))}
      </MicroBottomSheetScrollView>
      <BottomBar>
        <Button variant="secondary" onPress={() => sheet.current?.close()}>
          Понятно
        </Button>
      </BottomBar>
    </MicroBottomSheetAsModal>
  )
}

/**
 * `pointerEvents: 'none'` makes the sample checkboxes mere pictures that don't react to a tap.
 */
const styleSheet = createStyleSheet(({theme: {spaces, grids}}) => ({
  content: {paddingHorizontal: grids.containerHorizontalContent, paddingBottom: spaces[4]},
  sample: {flexDirection: 'row', alignItems: 'center', gap: spaces[2], pointerEvents: 'none'},
}))
