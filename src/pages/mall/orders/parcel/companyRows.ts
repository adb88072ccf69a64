import { pinyin } from 'pinyin-pro';
import type { ExpressCompany } from '~/services/mallOrderTypes';

/** Other signs, such as Latin letters, stand for themselves. */
const initialOf = (title: string) => {
  const [first = ''] = String(title).trim();
  return (pinyin(first, { pattern: 'first', toneType: 'none' }) || first).toUpperCase();
};

/** A heading letter, or a company below it. */
export type CompanyRow = string | ExpressCompany;

/** The companies below the letters that their names begin with. */
export function companyRows(companies: readonly ExpressCompany[]): CompanyRow[] {
  const byLetter = new Map<string, ExpressCompany[]>();
  for (const company of companies) {
    const letter = initialOf(company.title);
    const section = byLetter.get(letter);
    if (section) section.push(company);
    else byLetter.set(letter, [company]);
  }
  return [...byLetter.keys()].sort().flatMap(letter => [letter, ...(byLetter.get(letter) ?? [])]);
}
