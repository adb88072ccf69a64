/** What the app can ask of the page, by the names that are sent. */
export const actions = {
  insertImage: 'image',
  setBold: 'bold',
  setItalic: 'italic',
  fontSize: 'fontSize',
  setStrikethrough: 'strikeThrough',
  setUnderline: 'underline',
  insertBulletsList: 'unorderedList',
  insertOrderedList: 'orderedList',
  setUndo: 'undo',
  content: 'content',
  init: 'init',
} as const;

/** What the page tells. */
export const messages = {
  CONTENT_HTML_RESPONSE: 'CONTENT_HTML_RESPONSE',
  SELECTION_CHANGE: 'SELECTION_CHANGE',
  CONTENT_FOCUSED: 'CONTENT_FOCUSED',
  CONTENT_CHANGE: 'CONTENT_CHANGE',
  OFFSET_HEIGHT: 'OFFSET_HEIGHT',
  /** The lower edge of the line with the caret. */
  CARET: 'CARET',
  LOG: 'LOG',
} as const;

export type EditorAction = (typeof actions)[keyof typeof actions];
