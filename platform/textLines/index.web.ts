import type {TextLine, TextLines} from './contract'

export const textLines: TextLines = {
  report: onLines => ({
    onLayout({nativeEvent}) {
      // In a browser the event names the text's element, of which the toolkit's types know nothing.
      const element = 'target' in nativeEvent && nativeEvent.target
      if (element instanceof HTMLElement) onLines(measureLines(element))
    },
  }),
}

/** Takes the text apart by where the browser has put its characters. */
function measureLines(element: HTMLElement): TextLine[] {
  const lines: {text: string; left: number; right: number; bottom: number}[] = []
  const range = document.createRange()
  const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT)
  while (texts.nextNode()) {
    const node = texts.currentNode
    const characters = node.textContent ?? ''
    for (let index = 0; index < characters.length; index += 1) {
      range.setStart(node, index)
      range.setEnd(node, index + 1)
      const {left, right, top, bottom} = range.getBoundingClientRect()
      const character = characters.charAt(index)
      const line = lines.at(-1)
      // Characters of one line can differ in height, but none of them begins below another.
      if (!line || top >= line.bottom) lines.push({text: character, left, right, bottom})
      else {
        line.text += character
        line.right = Math.max(line.right, right)
        line.bottom = Math.max(line.bottom, bottom)
      }
    }
  }
  return lines.map(({text, left, right}) => ({text, width: right - left}))
}
