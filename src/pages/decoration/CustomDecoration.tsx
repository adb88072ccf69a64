/*
 * Shows a decorated page outside the bottom tabs. The screen fetches the configuration by `id` and
 * hands it to `DecorationPage`, which turns it into a model for the frame and the goods page.
 * Mounting that page also starts the opening duties and a two second timer for the splash link,
 * which lives in the shared `appStore.appConfig`, so whichever page stays open long enough takes
 * it.
 */
import { useEffect, useMemo, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import type { TabPageConfig } from '~/core/appTypes';
import type { JumpLink } from '~/core/jumpTypes';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { statusBarHeight } from '~/host/metrics';
import { getJumpRoute } from '~/links/jump';
import { configApi } from '~/services/configApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { GoodsPage } from './GoodsPage';
import { runOpeningDuties } from './openingDuties';
import { PageFrame } from './PageFrame';
import { readPage } from './pageModel';
import type { DecorationParams } from './routes';

type CustomPageConfig = Pick<TabPageConfig, 'headComponent' | 'bodyComponent'> & { page_id?: number | string };

/**
 * Drawn until the answer arrives, so the page mounts at once and the two seconds for the splash
 * link count from the opening, not from the end of the request.
 */
const emptyPage: CustomPageConfig = { headComponent: [], bodyComponent: [] };

/** Opens the app link that came with the splash ad, once. */
function followSplashLink() {
  const { adConf } = appStore.appConfig;
  const link = adConf.jumpConf as JumpLink | undefined;
  if (link?.type !== 'applinks') return;
  const route = getJumpRoute(link);
  // The link is emptied before it is opened, and even if it gives no usable route. The next page
  // then finds no `type` and returns early.
  appStore.appConfig = { ...appStore.appConfig, adConf: { ...adConf, jumpConf: {} } };
  if (typeof route === 'object' && route.routeName) navigationService.openLink(route.routeName, route.params);
}

/** A decorated page that is no bottom tab. */
export function DecorationPage({ config }: { config: CustomPageConfig }) {
  const model = useMemo(() => readPage(config), [config]);
  useEffect(() => {
    // A page closed within two seconds clears its timer and leaves the link to a later one.
    const timer = setTimeout(followSplashLink, 2000);
    void runOpeningDuties();
    return () => clearTimeout(timer);
  }, []);
  return (
    <PageFrame model={model} pageType="custom" background={<View style={styles.band} />} slidePages="swipe">
      <GoodsPage model={model} type="custom" id={config.page_id} />
    </PageFrame>
  );
}

/** The page of a link record of type "custom". */
export default function CustomDecoration({ route, navigation }: ScreenProps<DecorationParams, 'CustomDecoration'>) {
  const id = route.params?.id;
  const [config, setConfig] = useState(emptyPage);
  useEffect(() => {
    // A missing, empty or zero `id` names no page: the screen goes back and meanwhile renders
    // nothing.
    if (!id) {
      navigation.goBack();
      return;
    }
    // Set on closing and on a change of `id`, so that a late answer for the former page is
    // dropped.
    let closed = false;
    // A failed request is swallowed by `noop`, and the configuration shown so far stays.
    configApi.getCustomPage({ page_id: id }).then(page => !closed && setConfig(page), noop);
    return () => {
      closed = true;
    };
  }, [id, navigation]);
  if (!id) return null;
  return (
    <>
      <StatusBar translucent backgroundColor="#fff" barStyle="dark-content" />
      <DecorationPage config={config} />
    </>
  );
}

/**
 * The 88 units are converted before the status bar height is added to them.
 */
const styles = StyleSheet.create(
  px2dp({
    band: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      height: px2dp._not(statusBarHeight() + px2dp._px2dp(88)),
      backgroundColor: colors.elbg,
    },
  }),
);
