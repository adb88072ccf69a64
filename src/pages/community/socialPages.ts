import { PagedStore } from '~/stores/PagedStore';
import { type Paging, pageByTotal, type SocialPage, socialPageSize } from './socialService';

/** A list that ends at its total count. */
export const socialPages = <Row>(load: (paging: Paging) => Promise<SocialPage<Row>>, keyOf?: (row: Row) => unknown) =>
  new PagedStore<Row, number>(1, async page => pageByTotal(await load({ page, page_size: socialPageSize }), page), undefined, keyOf);
