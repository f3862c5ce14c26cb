export type TemplateId = number | string

/** A text that the specialist keeps for the comments of bids. */
export interface BidTemplate {
  id: TemplateId
  name: string
  text: string
}

/** Without an id it is a new one. */
export type TemplateDraft = Omit<BidTemplate, 'id'> & {id?: TemplateId}

export interface BidTemplateData {
  templates: BidTemplate[]
  /** How many may be kept. */
  limit: {value: number; reachedMessage: string}
}

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getTemplates: {answer: BidTemplateData}
    createTemplate: {data: TemplateDraft}
    editTemplate: {data: TemplateDraft}
    deleteTemplate: {data: {id: TemplateId}}
    setUsedTemplate: {data: {id: TemplateId}}
  }
}
