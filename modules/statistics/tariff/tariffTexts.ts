export const TML_STATS_TITLE = 'Тариф «Комиссия»'

/** The server writes the heart of its texts as character references. */
export const descriptionTextTransformer = (text: string) => text.replace('&#10084;&#65039;', '\u2764\ufe0f')
