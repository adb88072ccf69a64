import { memo, type RefObject, useDeferredValue } from 'react';
import { PartBoundary } from '~/component/CatchError';
import { HeadPart } from '~/component/lists/HeadContent';
import type { TabChooser } from '~/component/tabs/ScrollTabBar';
import { blockTable } from './blocks/blockTable';
import type { BlockProps } from './blocks/blockTypes';
import type { PageModel, PlacedComponent } from './pageModel';

function renderBlock({ id, place, config }: PlacedComponent, inputs?: Omit<BlockProps, 'config' | 'type'>) {
  const { Block, type } = blockTable[id] ?? {};
  return (
    Block && (
      <PartBoundary key={place} name={`Block${id}`}>
        <Block {...inputs} type={type} config={config} />
      </PartBoundary>
    )
  );
}

interface HeadBlocksProps {
  model: PageModel;
  /** The page's pager: without it a slide-tab block only moves its own mark. */
  slides?: { tabRef: RefObject<TabChooser | null>; onTabChange: (index: number) => void };
  pageType?: BlockProps['pageType'];
}

/** The blocks above the scrolling content. */
export const HeadBlocks = memo(function HeadBlocks({ model, slides, pageType }: HeadBlocksProps) {
  return model.head.map(component => renderBlock(component, { pageType, ...(component === model.slideTabs ? slides : undefined) }));
});

const firstBlocks = 2;

/**
 * A page opens with the blocks of its first screen. The others follow a moment later, and with them the lists below:
 * sooner they would be pushed down under the user's finger.
 */
export const useWholePage = (model: PageModel) => useDeferredValue<PageModel | null>(model, null) === model;

interface BodyBlocksProps {
  model: PageModel;
  isWhole: boolean;
  /** Index of the page's tab. */
  markId?: number;
  pageType?: BlockProps['pageType'];
  /** The blocks that get the location, and the location itself. */
  needsLocation?: (component: PlacedComponent) => boolean;
  location?: Pick<BlockProps, 'district' | 'localData' | 'userLocalInfo'>;
}

/** The blocks at the top of the scrolling content. */
export const BodyBlocks = memo(function BodyBlocks({ model, isWhole, markId, pageType, needsLocation, location }: BodyBlocksProps) {
  return (isWhole ? model.body : model.body.slice(0, firstBlocks)).map(component => (
    <HeadPart key={component.place}>
      {renderBlock(component, {
        pageType,
        ...(needsLocation?.(component) ? location : undefined),
        ...(component === model.leadingBanner ? { changeTopKey: markId } : undefined),
      })}
    </HeadPart>
  ));
});
