import {Suspense, useState} from 'react'
import {Pressable, ScrollView, StyleSheet, Text} from 'react-native'
import {light} from '~/shared/ui/uikit/tokens/colors'
import {GALLERY_PAGES} from './pages'

const PAGES = Object.entries(GALLERY_PAGES)

/** Every part of both kits in all its states. Without a known page it lists the pages. */
export function Gallery({firstPage}: {firstPage: string}) {
  const [name, setName] = useState(firstPage)
  const Page = PAGES.find(([pageName]) => pageName === name)?.[1]
  return (
    <ScrollView testID="gallery" style={styles.gallery} keyboardShouldPersistTaps="handled">
      <Suspense>
        {Page ? (
          <Page />
        ) : (
          PAGES.map(([pageName]) => (
            <Pressable key={pageName} role="link" onPress={() => setName(pageName)}>
              <Text style={styles.link}>{pageName}</Text>
            </Pressable>
          ))
        )}
      </Suspense>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  gallery: {flex: 1, backgroundColor: light.backgroundPrimary},
  link: {paddingHorizontal: 16, paddingVertical: 10, fontSize: 17, color: light.textPrimary},
})
