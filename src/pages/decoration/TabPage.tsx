import { observer } from 'mobx-react-lite';
import { appStore } from '~/stores/appStore';
import { FunctionTabPage } from './FunctionTabPage';
import { TemplatePage } from './TemplatePage';

const templateBusinesses = [1, 2, 3, 4];

/** What a bottom tab shows: the page stored for it, built again when the server changes that page. */
export const TabPage = observer(function TabPage({ index }: { index: number }) {
  const { page, time } = appStore.pageAt(index);
  if (!page) return null;
  if (page.page_name !== 'Template') return <FunctionTabPage key={time} businessName={page.business_alias} pageName={page.page_name} />;
  return templateBusinesses.includes(page.business_id) ? <TemplatePage key={time} config={page} markId={index} /> : null;
});
