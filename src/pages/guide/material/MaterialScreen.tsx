/*
 * Decides which material lists the user sees. It loads the material config once on mounting, shows
 * a loading or an error view until there is one, and then passes it to Businesses. That picks the
 * switched-on entries of the businesses table and shows nothing, a single list or tabs
 * accordingly. The tab names come from the user's data, which is fetched alongside and may arrive
 * later.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentType, useCallback, useEffect, useState } from 'react';
import { KitUnderlineTabBar } from '~/component/tabs/KitUnderlineTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { ifSignedIn } from '~/core/ifSignedIn';
import { failureTeller } from '~/feedback/failureTeller';
import { LoadingView } from '~/feedback/LoadingView';
import { type MaterialConfig, sucaiAPI } from '~/services/sucaiAPI';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { MallMaterialList, OtoMaterialList } from './MaterialList';
import { TbkMaterialList } from './TbkMaterialList';

type BusinessNames = typeof userStore.userinfo.business_name;

/**
 * The order here is the order of the tabs. isOn names the switch in the config and name the key of
 * the tab's title; a new business needs both, plus a list that works without props.
 */
const businesses: { isOn: keyof MaterialConfig; name: keyof BusinessNames; List: ComponentType }[] = [
  { isOn: 'tbk_switch', name: 'union_order_name', List: TbkMaterialList },
  { isOn: 'o2o_switch', name: 'o2o_order_name', List: OtoMaterialList },
  { isOn: 'maker_switch', name: 'mall_order_name', List: MallMaterialList },
];

interface MaterialScreenProps {
  /** It stands in a bottom tab. */
  isTab?: boolean;
  businessName?: string;
}

/** The material library: ready-made texts and pictures to share, for each business that the operator has switched on. */
export default function MaterialScreen({ isTab = false, businessName = '精选好物' }: MaterialScreenProps) {
  // One value for all three situations, so loading, failure and content can't show at once; being
  // an object is what marks a loaded config.
  const [config, setConfig] = useState<MaterialConfig | 'loading' | 'failed'>('loading');
  const load = useCallback(async () => {
    // Neither awaited nor reported: the lists can be shown without these names, as Businesses has
    // others to fall back on.
    void ifSignedIn(userStore.getUserCenter).catch(noop); // it brings the names of the businesses
    const tell = failureTeller();
    try {
      // Just the config of this answer is used; the lists load their own rows.
      setConfig((await sucaiAPI.materialList({ business_type: 1, page: 1, size: 20 })).config);
    } catch (error) {
      tell(error);
      setConfig('failed');
    }
  }, []);
  // NetError calls the same load again. The state isn't set back to loading then, so the error
  // view stays until the answer comes.
  useEffect(() => void load(), [load]);

  return (
    <SafeAreaView>
      <Header title={businessName} leftComponent={isTab ? null : undefined} containerStyle={{ backgroundColor: colors.elbg }} />
      {config === 'loading' && <LoadingView.Default />}
      {config === 'failed' && <NetError doRefresh={load} />}
      {typeof config === 'object' && <Businesses config={config} />}
    </SafeAreaView>
  );
}

/**
 * An observer, so that the tabs are renamed when the user's data arrives after the first render.
 */
const Businesses = observer(function Businesses({ config }: { config: MaterialConfig }) {
  const [page, setPage] = useState(0);
  const names = userStore.userinfo.business_name;
  const usualNames = appStore.appConfig.business_name; // visitors have none of their own
  // Number lets a switch sent as '1' count like 1; a missing one becomes NaN and stays off.
  const shown = businesses.filter(({ isOn }) => Number(config[isOn]) === 1);
  const [only] = shown;
  if (!only) return <EmptyView hitText="暂无素材" />;
  // A lone business needs no tab bar.
  if (shown.length === 1) return <only.List />;
  return (
    <TabPager
      lazy
      tabs={shown.map(({ name }) => names[name] || usualNames[name] || '')}
      page={page}
      onPage={setPage}
      renderTabBar={props => <KitUnderlineTabBar {...props} backgroundColor={colors.elbg} underlineColor={colors.theme} />}
      renderPage={index => {
        // The page index counts the shown businesses, not the whole table: with the first one off,
        // index 0 is the second entry.
        const List = shown[index]?.List;
        return List ? <List /> : null;
      }}
    />
  );
});
