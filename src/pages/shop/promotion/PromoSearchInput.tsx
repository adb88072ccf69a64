/*
 * Keeps the typed text in its own state and passes it to onSearch when the header reports a
 * search, so typing alone doesn't reach the caller.
 */
import { useState } from 'react';
import { SearchHeader } from '~/component/search/SearchHeader';

interface PromoSearchInputProps {
  onBack: () => void;
  onSearch: (text: string) => void;
  hit?: string;
}

/** The head of the promotion lists. The keyboard's key searches. */
export function PromoSearchInput({ onBack, onSearch, hit = '请输入推广商品或推广任务查询' }: PromoSearchInputProps) {
  const [text, setText] = useState('');
  return (
    <SearchHeader value={text} onChange={setText} onSearch={() => onSearch(text)} onBack={onBack} placeholder={hit} hasButton={false} />
  );
}
