import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {Button, hideToast, showToast, Typography} from '~/shared/ui/uikit'
import {type ElementProps, useKeForm} from '../../body/formContext'

const AUTO_NOTICE_MS = 3000

/** Stands in the form, or shows as a toast when it comes and again after each submit. */
export function Notice({element: {text, variant}}: ElementProps<'Notice'>) {
  const {isSubmitting, hasSubmitFailed} = useKeForm()

  useEffect(() => {
    // After a failed submit the old notice would replace the toast that tells of the failure.
    if (isSubmitting || hasSubmitFailed || (variant !== 'STATIC' && variant !== 'AUTO')) return
    const permanent = variant === 'STATIC'
    showToast(
      <View style={styles.toast}>
        <Typography font="HeadingXS" color="g500">
          {text}
        </Typography>
        {permanent && (
          <Button size="s" variant="primaryDark" onPress={hideToast}>
            Скрыть
          </Button>
        )}
      </View>,
      permanent ? {permanent} : {duration: AUTO_NOTICE_MS},
    )
  }, [text, variant, isSubmitting, hasSubmitFailed])

  if (variant !== 'INNER') return null
  return (
    <Typography font="HeadingM" color="error300" style={styles.inner}>
      {text}
    </Typography>
  )
}

const styles = StyleSheet.create({toast: {gap: 16}, inner: {marginTop: 12}})
