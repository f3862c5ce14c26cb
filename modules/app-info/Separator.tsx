/*
 * A thin divider, set in on both sides by the padding that InfoSection uses.
 */
import {StyleSheet} from 'react-native'
import {Divider, INDENTS} from '~/shared/ui/uikit-rke'

export const Separator = () => <Divider style={styles.line} />

const styles = StyleSheet.create({line: {height: 0.5, width: 'auto', marginHorizontal: INDENTS.NEW_PADDING}})
