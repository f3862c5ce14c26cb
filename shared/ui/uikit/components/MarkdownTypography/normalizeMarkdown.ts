/** Reads a text as people write it: every line is a paragraph, unless it is a bullet, and "##Title" is a heading. */
export const normalizeMarkdown = (text: string) =>
  text
    .replace(/^(?!\s*[*+-])\s*/gm, '\n')
    .replace(/\n{3,}/g, '\n\n')
    .replace(/^(#{1,6})[ \t]*(.*)\s*$/gm, '$1 $2')
