import { observer } from 'mobx-react-lite';
import { type ComponentType, lazy, Suspense } from 'react';
import { ErrorFallback } from '~/component/CatchError';
import { settings } from '~/config/settings';
import { appStore } from '~/core/appStore';
import { LoadingView } from '~/feedback/LoadingView';
import { FunctionTabPage } from './FunctionTabPage';
import { SandboxLinks } from './SandboxLinks';
import { GuideTemplatePage, MallTemplatePage, type TabTemplateProps } from './TemplatePage';

const localPages = () => import('./LocalPage');

/** The decorated pages by business. Most apps open on a guide or mall page, so these two come with the first script. */
const pages: Record<number, ComponentType<TabTemplateProps>> = {
  1: GuideTemplatePage,
  2: lazy(async () => ({ default: (await localPages()).OtoTemplatePage })),
  3: MallTemplatePage,
  4: lazy(async () => ({ default: (await localPages()).TabbedTemplatePage })),
};

/** What a bottom tab shows: the page stored for it, built again when the server changes that page. */
export const TabPage = observer(function TabPage({ index }: { index: number }) {
  const { page, time } = appStore.pageAt(index);
  if (!page) return null;
  if (page.page_name !== 'Template') return <FunctionTabPage key={time} businessName={page.business_alias} pageName={page.page_name} />;
  const Page = pages[page.business_id];
  if (!Page) return <ErrorFallback title="页面加载失败" disBtn />;
  return (
    <Suspense fallback={<LoadingView.Default />}>
      <Page key={time} config={page} markId={index} />
      {settings.sandbox && index === 0 && <SandboxLinks />}
    </Suspense>
  );
});
