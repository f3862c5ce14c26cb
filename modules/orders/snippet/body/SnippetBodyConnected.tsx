import {useAtomValue} from 'jotai'
import {createSnippetByIdAtom} from '~/entities/ke-orders-entity'
import {SnippetBody, type SnippetBodyProps} from './SnippetBody'

interface Props extends Omit<SnippetBodyProps, 'item'> {
  snippetId: string
}

export function SnippetBodyConnected({snippetId, ...props}: Props) {
  const item = useAtomValue(createSnippetByIdAtom(snippetId))
  return item ? <SnippetBody {...props} item={item} /> : null
}
