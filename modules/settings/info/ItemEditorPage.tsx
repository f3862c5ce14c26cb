import type {PropsWithChildren} from 'react'
import {ScrollView, View} from 'react-native'
import {Notice} from '~/entities/notice'
import {os} from '~/platform/os'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {ACTION_BAR_HEIGHT, ActionsBar, GlobalStyles, KeyboardAvoidingView, Text} from '~/shared/ui/uikit-rke'
import {useEndInView} from '../useEndInView'
import {NavigationOptionsSetter} from './NavigationOptionsSetter'
import type {ItemEditor} from './useItemEditor'

interface Props extends PropsWithChildren {
  editor: ItemEditor
  onSavePress(): void
}

/** What stands around the input of a profile item's editor. */
export function ItemEditorPage({editor, onSavePress, children}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {item, hasSaveBar} = editor
  const keepEndInView = useEndInView(editor.scroll)
  if (!editor.hasProfile) return null
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={os.select({ios: 8, android: 0})}
      style={GlobalStyles.flex1}
    >
      <NavigationOptionsSetter item={item} />
      <View style={GlobalStyles.flex1}>
        <ScrollView
          ref={editor.scroll}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.content, editor.isSaving && GlobalStyles.locked]}
          onLayout={keepEndInView}
        >
          {!!item.notice && <Notice type={item.notice.type} message={item.notice.message} />}
          {!!item.status?.moderComment && (
            <View style={styles.moderNotice}>
              <Text style={styles.moderText}>{item.status.moderComment}</Text>
            </View>
          )}
          {!!item.placeholder && <Text>{item.placeholder}</Text>}
          {children}
          <BottomFrame style={hasSaveBar && styles.underBar} />
        </ScrollView>
        {hasSaveBar && (
          <View style={styles.footer}>
            <ActionsBar
              acceptConfig={{title: 'Сохранить', isLoading: editor.isSaving, onClick: onSavePress}}
            />
          </View>
        )}
      </View>
    </KeyboardAvoidingView>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  content: {gap: spaces[4], padding: spaces[4]},
  moderNotice: {padding: spaces[3], borderRadius: 8, backgroundColor: colors.error100},
  moderText: {color: colors.error500},
  underBar: {paddingBottom: ACTION_BAR_HEIGHT},
  footer: {position: 'absolute', left: 0, right: 0, bottom: 0},
}))
