/**
 * What a field of at most `most` characters takes of a cleaned text; a full one, which `held` is, takes no more. A native
 * `maxLength` can't stand beside a filter: it cuts before, and counts the blanks of a pasted number.
 */
export const cutText = (text: string, most: number, held: string) =>
  text.length > most && held.length === most ? held : text.slice(0, most);
