import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import {useSentValue} from '@vandro/ke-common/saving/useSentValue'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {A11LABEL_BACK, useGoBackIfCurrent, useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {getUnicodeTextLength} from '@vandro/utils'
import {IS_ANDROID, IS_IOS} from '@vandro/utils-rn'
import {useLayoutEffect, useRef, useState} from 'react'
import {ScrollView, StyleSheet, TouchableOpacity, View} from 'react-native'
import {useBidTextLimits} from '~/entities/order'
import {keyboard} from '~/platform/keyboard'
import {asBackArrow} from '~/platform/secondTap'
import {TOKENS} from '~/shared/ui/uikit'
import {Icon24ChevronLeft} from '~/shared/ui/uikit/icons'
import {ScreenRoot} from '~/shared/ui/uikit/layout/ScreenRoot'
import {
  DEFAULT_BORDER_RADIUS,
  GlobalStyles,
  Input,
  KeyboardAvoidingView,
  NativeButton,
  Text,
  Typography,
} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import type {InputHandle} from '~/shared/ui/uikit-rke/fields/input/inputTypes'
import {ResizableTextInput} from '~/shared/ui/uikit-rke/fields/ResizableTextInput'
import type {TemplateDraft} from './mobileMethods'
import {TemplateAnalytics} from './TemplateAnalytics'
import {getOrderBidTemplates, saveOrderBidTemplate, templateSubject} from './templateThunks'

const MAX_NAME_LENGTH = 32

/** Creates a template, or changes the one that it is given. */
export function TemplateFormScreen() {
  const dispatch = useAppDispatch()
  const {orderId, template} = useRkeRoute<'orderBidTemplateCreateOrEditScreen'>().params ?? {}
  const maxLength = useBidTextLimits(orderId).maxTemplateTextLength
  const goBack = useGoBackIfCurrent()
  const id = template?.id
  const subject = id ? templateSubject(id) : undefined
  const start = useSentValue<TemplateDraft>(subject) ?? template
  const [name, setName] = useState(start?.name ?? '')
  const [text, setText] = useState(start?.text ?? '')
  const [emptyTextError, setEmptyTextError] = useState(false)
  const nameField = useRef<InputHandle>(null)

  const [save, isSaving] = useRetriedSave(
    async (draft: TemplateDraft) => {
      await dispatch(saveOrderBidTemplate(draft))
      goBack()
    },
    subject,
    {
      // A failed load of the templates would ask for another try too.
      reload: isSaved => isSaved && dispatch(getOrderBidTemplates()),
      titleOf: () => 'Не удалось сохранить шаблон заявки',
    },
  )

  function submit() {
    if (!name) nameField.current?.showEmptyInputError()
    setEmptyTextError(!text)
    if (!name || !text) return
    TemplateAnalytics[id ? 'TemplateSave' : 'TemplateNewAdd']({template_name: name, order_id: orderId})
    keyboard.dismiss()
    save(id ? {id, name, text} : {name, text})
  }

  function changeText(next: string) {
    setText(next)
    setEmptyTextError(false)
  }

  const styles = TemplateFormStyles
  const isTooLong = !!maxLength && getUnicodeTextLength(text) > maxLength
  return (
    <ScreenRoot withSafeArea style={styles.screen}>
      <NavigationOptionsSetter title={id ? 'Редактирование' : 'Создание шаблона'} />
      <KeyboardAvoidingView
        behavior="padding"
        keyboardVerticalOffset={IS_IOS ? 10 : 0}
        style={GlobalStyles.flex1}
      >
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.container, isSaving && GlobalStyles.locked]}
        >
          <Text style={styles.title}>Название</Text>
          <Input
            ref={nameField}
            testID="template_name"
            value={name}
            onChange={setName}
            placeholder="Например, название услуги"
            maxLength={MAX_NAME_LENGTH}
          />
          <Text style={styles.title}>Текст предложения клиенту</Text>
          <View style={styles.textInputContainer}>
            <ResizableTextInput
              testID="template_text"
              cleanable
              value={text}
              onChangeText={changeText}
              placeholder="Расскажите про ваш опыт, предложите обсудить условия"
              placeholderTextColor={COLORS.g450}
              maxLength={maxLength}
              showMaxLengthCounter={Boolean(maxLength)}
              errorStyleFlag={emptyTextError}
              style={styles.textInput}
            />
          </View>
        </ScrollView>
        <View style={[GlobalStyles.bottomBlock, styles.bottom]}>
          <NativeButton
            text="Сохранить шаблон"
            withHorizontalPadding
            isLoading={isSaving}
            disabled={isSaving || isTooLong}
            style={styles.button}
            labelStyle={styles.buttonLabel}
            onPress={submit}
          />
        </View>
      </KeyboardAvoidingView>
    </ScreenRoot>
  )
}

function NavigationOptionsSetter({title}: {title: string}) {
  const navigation = useRkeNavigation()
  useLayoutEffect(() => {
    navigation.setOptions({
      title,
      headerLeft: () => (
        <TouchableOpacity
          ref={asBackArrow}
          accessibilityRole="button"
          testID="template_back"
          accessibilityLabel={A11LABEL_BACK}
          style={TemplateFormStyles.back}
          onPress={() => navigation.goBack()}
        >
          <Icon24ChevronLeft color={TOKENS.colors.g500} />
        </TouchableOpacity>
      ),
    })
  }, [navigation, title])
  return null
}

const TemplateFormStyles = StyleSheet.create({
  screen: {paddingTop: 0},
  back: {padding: 8},
  container: {paddingHorizontal: 16},
  title: {...Typography.title.s.bold, color: COLORS.g500, marginTop: 20, marginBottom: 8},
  textInputContainer: {minHeight: 80, borderRadius: DEFAULT_BORDER_RADIUS, backgroundColor: COLORS.g200},
  textInput: {minHeight: 80, margin: 12, paddingTop: 0, borderBottomWidth: 0},
  bottom: {paddingHorizontal: 16, ...(IS_ANDROID && {paddingBottom: 16})},
  button: {width: '100%'},
  buttonLabel: {...Typography.body.m.bold, color: COLORS.g100},
})
