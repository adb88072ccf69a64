/*
 * Shows the entry packages as pages and starts the entry for the one whose button is pressed. The
 * tab row and the pager share `page`, and both a tap and a swipe end in `turnTo`, which also tells
 * the store. A press runs the `startEntry` function of the subject, and the route it answers
 * decides whether the screen stays below the next one or is replaced.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { TabPager } from '~/component/tabs/TabPager';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { useComeBack } from '~/core/useComeBack';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { underLoading } from '~/feedback/underLoading';
import type { EnterPackage } from '~/services/enterTypes';
import { enterModal } from '~/stores/enterModal';
import { colors } from '~/theme/colors';
import { withAsyncLock } from '~/utils/asyncLock';
import { EnterPackageAnimation, type PackageTabs } from './EnterPackageAnimation';
import { EnterPackageCard } from './EnterPackageCard';
import { startEntry } from './startEntry';

/** The packages with which a shop is opened. The router has loaded them. */
export default observer(function EnterOne() {
  const screen = useScreen();
  const [page, setPage] = useState(0);
  const tabs = useRef<PackageTabs>(null);
  // Held from the first render, so a later change of subject in the store does not turn this
  // screen into the other kind; `resume` hands the held value back to the store.
  const [subjectType] = useState(enterModal.subjectType);
  const { enterinfo, headerName } = enterModal;
  useComeBack(() => enterModal.resume(subjectType, page));

  // Made once, since a lock made anew on each render would not know of a call still running. The
  // closure therefore keeps the first render's values, which is why the package comes in as an
  // argument.
  const [start] = useState(() =>
    withAsyncLock(async (choice: EnterPackage) => {
      try {
        const next = await underLoading(startEntry[subjectType](choice, screen));
        // No route means that nothing was started, for instance because an order exists already.
        // The applicant may also have left during the request and must not be pulled on from
        // another screen.
        if (!next || !screen.isOnTop()) return;
        // What is taken must not be offered again on the way back.
        if (next === 'Payment') navigationService.goToRoute(next);
        else screen.replace(next);
      } catch (error) {
        Toast.errorHandle(error);
      }
    }),
  );

  const turnTo = (index: number) => {
    setPage(index);
    enterModal.typeChange(index);
  };

  // Stays below the hooks: React needs the same hooks in the same order on each render.
  if (enterModal.isLodading) return <LoadingView text="加载中" />;
  const hasTabs = subjectType === 'zy' && enterinfo.length > 1;
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header
        title={subjectType === 'zy' ? enterinfo[0]?.title : headerName}
        centerComponent={hasTabs ? <EnterPackageAnimation ref={tabs} list={enterinfo} onChange={turnTo} /> : undefined}
        centerContainerStyle={hasTabs && styles.tabs}
        containerStyle={styles.header}
      />
      {enterinfo.length === 0 ? (
        <EmptyView hitText="暂无入驻套餐" />
      ) : (
        <TabPager
          tabs={enterinfo.map(({ title = '' }) => title)}
          page={page}
          onPage={index => {
            // Moves the marker after a swipe. Without `isTap` the tab row does not call
            // `onChange`, so `turnTo` runs once, from the next line.
            tabs.current?.setActiveByIndex(index);
            turnTo(index);
          }}
          renderTabBar={() => null}
          overScrollMode="never"
          renderPage={index => {
            // An index beyond the list gives no package, and then nothing is drawn.
            const data = enterinfo[index];
            return data && <EnterPackageCard data={data} subjectType={subjectType} payment={() => void start(data)} />;
          }}
        />
      )}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  tabs: { flex: 6 },
});
