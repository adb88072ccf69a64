import type { FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SeparatorLine } from '~/component/rows/SeparatorLine';
import { startRequestLocation } from '~/native/position';
import { OtoServiceGoodsCell } from '~/pages/O2O/OtoServiceGoodsCell';
import { OtoShopCard } from '~/pages/O2O/OtoShopCard';
import { appStore } from '~/stores/appStore';
import { otoLocationStore } from '~/stores/otoLocationStore';
import { px2dp } from '~/theme/px2dp';
import { appEvents } from '~/utils/appEvents';
import { getCategoryList } from '~/utils/sortOptions';
import { CallButton } from './blocks/CallButton';
import { QdzComponent } from './componentIds';
import { fetchPage } from './fetchPage';
import { GoodItem } from './goods/GoodItem';
import { GoodList } from './goods/GoodList';
import { PageShareButton } from './goods/PageShareButton';
import { HeadGradient } from './HeadGradient';
import { LocalPageStore } from './LocalPageStore';
import { type LocalRow, localRows, shownViews } from './localRows';
import { runOpeningDuties } from './openingDuties';
import { BodyBlocks } from './PageBlocks';
import { PageFrame } from './PageFrame';
import { type PageModel, type PlacedComponent, readPage } from './pageModel';
import type { TabTemplateProps } from './TemplatePage';
import { TemplateSortBar } from './TemplateSortBar';

const localLife = 2;

/** Where the two pages over local-life lists differ. */
interface LocalPageKind {
  slidePages?: 'tabs';
  asksPosition: (model: PageModel) => boolean;
  /** Blocks that get the location. */
  needsLocation: (component: PlacedComponent, model: PageModel) => boolean;
  /** Home services load with the page, or between its opening offers. */
  loadsCategoriesFirst: boolean;
  businessOf: (model: PageModel) => number | undefined;
}

const localLifePage: LocalPageKind = {
  asksPosition: () => true,
  needsLocation: ({ id }) => id === String(QdzComponent.HorizontalGoodList),
  loadsCategoriesFirst: true,
  businessOf: () => localLife,
};

const tabbedPage: LocalPageKind = {
  slidePages: 'tabs',
  asksPosition: model => model.hasLocationBar,
  needsLocation: (component, model) => component !== model.leadingBanner,
  loadsCategoriesFirst: false,
  businessOf: ({ goods, shopGoods }) => (goods ?? shopGoods)?.businessType,
};

export const OtoTemplatePage = (props: TabTemplateProps) => <LocalPage {...props} kind={localLifePage} />;
export const TabbedTemplatePage = (props: TabTemplateProps) => <LocalPage {...props} kind={tabbedPage} />;

function locate() {
  otoLocationStore.otoLoading = true;
  startRequestLocation(() => {
    otoLocationStore.otoLoading = false;
  });
}

/** What the page does as it opens. Returns what ends it. */
function openPage(store: LocalPageStore, kind: LocalPageKind) {
  const { model } = store;
  if (!appStore.isLocalInit && kind.asksPosition(model)) locate();
  const stopListening = store.hasGoods ? appEvents.on('otoLocalInfoChange', () => void store.reloadGoods()) : undefined;
  void store.loadGoods();
  const loadCategories = () => {
    if (model.hasCategories) void store.loadCategory();
  };
  if (kind.loadsCategoriesFirst) loadCategories();
  void runOpeningDuties(kind.loadsCategoriesFirst ? undefined : loadCategories);
  return stopListening;
}

/** A tab page with shops, goods and home services around the user. */
function LocalPage({ config, markId, kind }: TabTemplateProps & { kind: LocalPageKind }) {
  const [store] = useState(() => new LocalPageStore(readPage(config)));
  useEffect(() => openPage(store, kind), [store, kind]);
  const { share, callButton } = store.model;
  return (
    <PageFrame
      model={store.model}
      background={<HeadGradient index={markId} />}
      slidePages={kind.slidePages}
      buttons={
        <>
          {share && <PageShareButton shareOption={{ ...share, id: markId, type: 'page' }} />}
          {callButton && <CallButton {...callButton} />}
        </>
      }
    >
      <LocalLists store={store} markId={markId} kind={kind} />
    </PageFrame>
  );
}

interface ContentProps {
  store: LocalPageStore;
  markId: number;
  kind: LocalPageKind;
}

const LocatedBlocks = observer(function LocatedBlocks({ store: { model }, markId, kind }: ContentProps) {
  const { district, localData } = otoLocationStore;
  const { userLocalInfo } = appStore;
  const location = useMemo(() => ({ district, localData, userLocalInfo }), [district, localData, userLocalInfo]);
  const needsLocation = useCallback((component: PlacedComponent) => kind.needsLocation(component, model), [kind, model]);
  return <BodyBlocks model={model} markId={markId} needsLocation={needsLocation} location={location} />;
});
