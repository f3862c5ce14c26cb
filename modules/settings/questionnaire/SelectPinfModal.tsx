import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import {useSentValue} from '@vandro/ke-common/saving/useSentValue'
import {useRef, useState} from 'react'
import {type ScrollView, View} from 'react-native'
import {keyboard} from '~/platform/keyboard'
import {LoadFailure} from '~/shared/errors'
import {createSheetPortal, type SheetContentProps} from '~/shared/route-sheet'
import {
  BottomBar,
  Button,
  Checkbox,
  createStyleSheet,
  InfoBlock,
  Input,
  MicroBottomSheetScrollView,
  TextAction,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon24Info} from '~/shared/ui/uikit/icons'
import {AnimatedDots, GlobalStyles} from '~/shared/ui/uikit-rke'
import {KeyboardAvoidingView} from '~/shared/ui/uikit-rke/layout/KeyboardAvoidingView'
import {useEndInView} from '../useEndInView'
import {draftOf, getPinfType, optionLabel, type Pinf, type PinfDraft, type PinfOption} from './fieldKinds'
import {Select} from './Select'
import {reloadPinfData, usePinfData} from './usePinfData'
import {usePinfSubmit} from './usePinfSubmit'

export const SELECT_PINF_MODAL = 'SelectPinfModal'

const PINF_MODAL_HEADER_TEXT_LOCATOR = 'pinf_modal_header_text'
const SELECT_PINF_COMMENT_INPUT_LOCATOR = 'select_pinf_comment_input'
const PINF_MODAL_SUBMIT_BUTTON_LOCATOR = 'pinf_modal_submit_button'

const THREE_LINES = {multiline: true, numberOfLines: 3}

export interface SelectPinfProps {
  code?: string
  valueTitle?: string
  commentTitle?: string
  /** After a save that the server has confirmed. Only a select field gives arguments. */
  onSubmitExtra?(option?: PinfOption, comment?: string): void
}

type Props = SheetContentProps<'SelectPinfModal'>

/** The sheet in which one field of the questionnaire is edited. */
export const SelectPinfModal = createSheetPortal(
  SELECT_PINF_MODAL,
  props => <SelectPinfModalComponent key={props.code} {...props} />,
  {type: 'fullHeight'},
)

function SelectPinfModalComponent(props: Props) {
  const {pinf, isPinfDataFetching, refetchPinfData} = usePinfData(props.code, !!props.code)
  // The form is gone during each request, so it starts anew from each answer.
  if (!isPinfDataFetching)
    return pinf ? <PinfForm {...props} pinf={pinf} /> : <LoadFailure reload={() => void refetchPinfData()} />
  return (
    <View style={[GlobalStyles.flex1, GlobalStyles.centeredContent]}>
      <AnimatedDots size="small" />
    </View>
  )
}

function PinfForm({pinf, valueTitle, commentTitle, onSubmitExtra, close}: Props & {pinf: Pinf}) {
  const styles = useStyleSheet(styleSheet)
  const scroll = useRef<ScrollView>(null)
  const keepEndInView = useEndInView(scroll)
  const subject = `field-${pinf.code}`
  const sent = useSentValue<PinfDraft>(subject)
  const [draft, setDraft] = useState(() => sent ?? draftOf(pinf))
  const [commentError, setCommentError] = useState('')
  const change = (part: Partial<PinfDraft>) => setDraft(current => ({...current, ...part}))
  const kind = getPinfType(pinf)
  const options = pinf.allowedValues

  const {submit} = usePinfSubmit({
    ...draft,
    pinf,
    setCommentError,
    onSubmitExtra(success, chosenId, comment) {
      if (!success) throw new Error('The server has not saved the field')
      if (kind !== 'select') return onSubmitExtra?.()
      const chosen = options.find(({id}) => id === chosenId)
      onSubmitExtra?.(chosen, comment)
    },
  })
  const [save, isSaving] = useRetriedSave(
    // The draft is for a form that opens during the save, see `useSentValue`.
    async (_draft: PinfDraft) => {
      if (await submit()) close()
    },
    subject,
    {reload: () => reloadPinfData(pinf.code)},
  )

  return (
    <KeyboardAvoidingView behavior="padding">
      <MicroBottomSheetScrollView ref={scroll} style={GlobalStyles.flex1} onLayout={keepEndInView}>
        <View style={[styles.content, isSaving && GlobalStyles.locked]}>
          <View style={styles.heading}>
            <Typography testID={PINF_MODAL_HEADER_TEXT_LOCATOR} font="HeadingM" style={GlobalStyles.flex1}>
              {pinf.title}
            </Typography>
            {kind === 'multiselect' && (
              <TextAction onPress={() => change({multiSelectedValues: []})}>Сбросить</TextAction>
            )}
          </View>
          {pinf.alerts?.map(({description, icon}) => (
            <InfoBlock key={description} variant="default" icon={icon ? <Icon24Info /> : undefined}>
              {description}
            </InfoBlock>
          ))}
          {kind === 'select' && (
            <Select
              description={valueTitle}
              items={options.map(option => ({label: optionLabel(option), value: option.id}))}
              selectedValueId={draft.selectedValueId}
              setSelectedValueId={selectedValueId => change({selectedValueId})}
            />
          )}
          {kind === 'text' && (
            <Input
              {...THREE_LINES}
              label={valueTitle || pinf.title}
              placeholder={pinf.placeholder || 'Введите значение'}
              value={draft.textValue}
              onChangeText={textValue => change({textValue})}
            />
          )}
          {kind === 'multiselect' && (
            <Checkboxes
              options={options}
              chosenIds={draft.multiSelectedValues}
              onChange={multiSelectedValues => change({multiSelectedValues})}
            />
          )}
          {kind === 'select' && !!pinf.commentEnabled && (
            <Input
              {...THREE_LINES}
              testID={SELECT_PINF_COMMENT_INPUT_LOCATOR}
              label={commentTitle}
              placeholder={commentTitle || 'Комментарий'}
              value={draft.comment}
              invalid={!!commentError}
              description={commentError}
              onChangeText={comment => {
                change({comment})
                setCommentError('')
              }}
              onFocus={() => scroll.current?.scrollToEnd()}
            />
          )}
        </View>
      </MicroBottomSheetScrollView>
      <BottomBar>
        <Button
          testID={PINF_MODAL_SUBMIT_BUTTON_LOCATOR}
          variant="primaryDark"
          loading={isSaving}
          onPress={() => {
            keyboard.dismiss()
            save(draft)
          }}
        >
          Сохранить
        </Button>
      </BottomBar>
    </KeyboardAvoidingView>
  )
}

interface CheckboxesProps {
  options: PinfOption[]
  chosenIds: string[]
  onChange(chosenIds: string[]): void
}

function Checkboxes({options, chosenIds, onChange}: CheckboxesProps) {
  return options.map(option => (
    <Checkbox
      key={option.id}
      variant="primary"
      fullWidth
      label={optionLabel(option)}
      labelPosition="start"
      checked={chosenIds.includes(option.id)}
      onChange={isTicked =>
        onChange(isTicked ? [...chosenIds, option.id] : chosenIds.filter(id => id !== option.id))
      }
    />
  ))
}

const styleSheet = createStyleSheet(({theme: {grids, spaces}}) => ({
  content: {gap: spaces[4], paddingHorizontal: grids.containerHorizontalContent, paddingBottom: spaces[4]},
  heading: {flexDirection: 'row', alignItems: 'center', gap: spaces[3]},
}))
