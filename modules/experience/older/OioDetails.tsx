// No screen reaches this: records are edited in the sheet of `OioRecordsList`.
import {useMount} from '@vandro/hooks'
import {LogTags, logger} from '@vandro/ke-logger'
import {
  NAVIGATION,
  type ParamsOf,
  rkeNavigation,
  useGoBackIfCurrent,
  useRkeNavigation,
  useRkeRoute,
} from '@vandro/rke-navigation'
import {useRef} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {BottomBlock} from '~/modules/portfolio'
import {TOKENS} from '~/shared/ui/uikit'
import {Icon24Trash} from '~/shared/ui/uikit/icons'
import {ScreenRoot} from '~/shared/ui/uikit/layout/ScreenRoot'
import {
  CONSTRAINTS,
  CustomActivityIndicator,
  GlobalStyles,
  keyboardProps,
  NativeTouchable,
} from '~/shared/ui/uikit-rke'
import {KeyboardAvoidingView} from '~/shared/ui/uikit-rke/layout/KeyboardAvoidingView'
import {RecordFields} from '../form/RecordFields'
import {SaveText} from '../form/RecordSchema'
import {useRecordEditor} from '../form/useRecordEditor'
import {OioRecordStatusType} from '../records/OioRecord'
import {OIO_TAGS} from '../records/reportFailure'
import {StatusLine} from './Status'

/**
 * Taken from the route, so the screen's record and its way back are typed where the navigation
 * declares them.
 */
type Params = ParamsOf<'oioDetailsScreen'>

/** The older editor of a record: a screen of its own. */
export function OioDetails() {
  // Typed as possibly missing, whatever the route's type promises. The check stands in a component
  // of its own because `DetailsForm` needs a record for its hooks from the first render.
  const params: Params | undefined = useRkeRoute<'oioDetailsScreen'>().params

  // Without params the screen draws nothing, logs the error and sends the user on to `ProfileOio`.
  useMount(() => {
    if (params) return
    logger.error({tags: OIO_TAGS}, `${LogTags.Oio} Error no details screen params`)
    rkeNavigation.goTo(NAVIGATION.ProfileOio)
  })
  return params ? <DetailsForm {...params} /> : null
}

function DetailsForm({record, goBackToList}: Params) {
  const navigation = useRkeNavigation()
  const scrollView = useRef<ScrollView>(null)
  const close = useGoBackIfCurrent()
  // The way back belongs to the opener: `goBackToList` gets `close` and decides when to call it.
  // No reporter is given, so the editor's optional calls to it are skipped here.
  const {form, isSaving, isDeleting, submit, showDeleteConfirmation} = useRecordEditor(record, () =>
    goBackToList(close),
  )

  // The delete button lives in the navigation bar, outside this tree, and is handed over once. It
  // keeps the function of the first render, which is why `showDeleteConfirmation` has to go on
  // working after later renders. A new record gets no button.
  useMount(() => {
    if (record.id) navigation.setParams({rightComponent: <DeleteAction onPress={showDeleteConfirmation} />})
  })

  // With `handled`, a tap on a control inside the scroll view works while the keyboard is open,
  // instead of merely closing it. The fields scroll through the ref, as the scroll view belongs to
  // this component.
  return (
    <ScreenRoot>
      {isDeleting && <CustomActivityIndicator transparent />}
      <KeyboardAvoidingView {...keyboardProps}>
        <ScrollView ref={scrollView} keyboardShouldPersistTaps="handled">
          <RecordFields
            record={record}
            form={form}
            isSaving={isSaving}
            fetchesPreview
            scrollTo={offset => scrollView.current?.scrollTo(offset)}
          />
        </ScrollView>
        <BottomBlock
          label="Сохранить"
          subtitle={
            <View style={styles.reminder}>
              <StatusLine
                text={record.id ? SaveText.edit : SaveText.create}
                mark={OioRecordStatusType.IN_PROGRESS}
              />
            </View>
          }
          isLoading={isSaving}
          onPress={submit}
        />
      </KeyboardAvoidingView>
    </ScreenRoot>
  )
}

function DeleteAction({onPress}: {onPress(): void}) {
  return (
    <NativeTouchable
      style={[styles.deleteAction, GlobalStyles.centeredContent]}
      accessibilityRole="button"
      accessibilityLabel="Удалить запись"
      onPress={onPress}
    >
      <Icon24Trash color={TOKENS.colors.g500} />
    </NativeTouchable>
  )
}

/**
 * The delete button is a square as high as the navigation bar, which gives the small icon a larger
 * area to touch.
 */
const styles = StyleSheet.create({
  reminder: {alignItems: 'center'},
  deleteAction: {width: CONSTRAINTS.NAVIGATION_BAR_HEIGHT, height: CONSTRAINTS.NAVIGATION_BAR_HEIGHT},
})
