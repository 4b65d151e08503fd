/*
 * Shows a question as a row that can be pressed, with an arrow for its state and the answer below
 * while it is open.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { SvgXml } from '@/components/pictures/SvgXml'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

/** A question that opens to its answer. */
export function FaqItem({ question, answer }: { question: string; answer: string }) {
  // Each item has its own state and starts closed, so opening one leaves the others as they are.
  // The answer is mounted only while open.
  const [isOpen, setIsOpen] = useState(false)
  return (
    <View style={styles.item}>
      <TouchableOpacity style={styles.row} aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)}>
        <Text style={styles.question}>{question}</Text>
        <SvgXml xml={isOpen ? Icons.upSort : Icons.downSort} width={10} color={colors.grey5} />
      </TouchableOpacity>
      {isOpen && <Text style={styles.answer}>{answer}</Text>}
    </View>
  )
}

/**
 * The arrow above uses these colours directly. That works since the component runs only after the
 * module has been evaluated.
 */
const { colors } = appTheme
const styles = StyleSheet.create({
  item: { borderBottomWidth: 1, borderBottomColor: colors.grey2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 14 },
  question: { flex: 1, lineHeight: 20 },
  answer: { paddingBottom: 14, lineHeight: 20, color: colors.grey8 },
})
