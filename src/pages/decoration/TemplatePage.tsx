/*
 * Builds a tab page from its stored configuration. The configuration is read into a model, which
 * supplies the head, the call button and the goods that PageFrame lays out. The two exported pages
 * differ only in whether the head's slide tabs get goods pages of their own, reached by swiping.
 */
import { useCallback, useEffect, useState } from 'react';
import type { TabPageConfig } from '~/core/appTypes';
import { CallButton } from './blocks/CallButton';
import { fetchPage } from './fetchPage';
import { GoodsPage } from './GoodsPage';
import { HeadGradient } from './HeadGradient';
import { runOpeningDuties } from './openingDuties';
import { PageFrame } from './PageFrame';
import { readPage } from './pageModel';

export interface TabTemplateProps {
  config: TabPageConfig;
  /** Index of the page's tab. */
  markId: number;
}

/** A tab page over one goods list. */
function TemplatePage({ config, markId, hasSlidePages }: TabTemplateProps & { hasSlidePages: boolean }) {
  // The initializer runs on the first render alone, so a later `config` takes effect only when
  // TabPage mounts the page anew under another `key`.
  const [model] = useState(() => readPage(config));
  const refresh = useCallback(() => fetchPage(markId), [markId]);
  useEffect(() => void runOpeningDuties(), []);
  return (
    <PageFrame
      model={model}
      markId={markId}
      background={<HeadGradient index={markId} />}
      slidePages={hasSlidePages ? 'swipe' : undefined}
      buttons={model.callButton && <CallButton {...model.callButton} />}
    >
      <GoodsPage model={model} type="page" id={markId} refresh={refresh} />
    </PageFrame>
  );
}

export const GuideTemplatePage = (props: TabTemplateProps) => <TemplatePage {...props} hasSlidePages />;
export const MallTemplatePage = (props: TabTemplateProps) => <TemplatePage {...props} hasSlidePages={false} />;
