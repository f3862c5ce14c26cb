/*
 * Renders a title and a list of paragraphs as one complete HTML document.
 */
import type {Page} from './pages'

/**
 * Both values go into the markup as they are. Paragraphs may therefore hold tags, and a caller
 * escapes plain text that comes from data.
 */
export const pageText = ({title, text}: Page) => `<!doctype html>
<html lang="ru">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body {max-width: 40em; margin: 0 auto; padding: 24px 16px; font: 16px/1.5 sans-serif; color: #181818}
  h1 {font-size: 24px; line-height: 1.25}
</style>
<h1>${title}</h1>
${text.map(paragraph => `<p>${paragraph}</p>`).join('\n')}
</html>
`
