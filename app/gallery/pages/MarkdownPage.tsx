/*
 * Renders one Markdown sample with the kit, then a lone image with autosizeImage.
 */
import {MarkdownTypography} from '~/shared/ui/uikit/components/MarkdownTypography/MarkdownTypography'
import {Specimen} from '../Specimen'

/**
 * The lines start at column zero because a template literal keeps indentation, which Markdown can
 * read as meaning. The numbered list begins at 3.
 */
const TEXT = `##Как откликнуться
Напишите клиенту **коротко и по делу**, ~~без шаблонов~~.
Подробнее — в [справке](kedesk-app://help).
### Что указать
- цену
- срок
Затем по порядку:
3) Дождитесь ответа
4) Договоритесь о встрече

---
![Торт](/photos/cake-1-w620.jpg)`

export default function MarkdownPage() {
  return (
    <>
      <Specimen title="MarkdownTypography">
        <MarkdownTypography>{TEXT}</MarkdownTypography>
      </Specimen>
      <Specimen title="autosizeImage">
        <MarkdownTypography autosizeImage>{'![Торт](/photos/cake-1-w620.jpg)'}</MarkdownTypography>
      </Specimen>
    </>
  )
}
