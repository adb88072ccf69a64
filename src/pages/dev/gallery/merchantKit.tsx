/*
 * Shows the merchant-side components in one long page of titled parts, each with sample data.
 * Pickers that need a sheet are wrapped in a helper that owns the open state and the chosen text,
 * and hands its child a callback that stores the text and closes the sheet. Region pickers keep
 * their own state instead, because they bring their own modal. Apart from the theme button, which
 * writes to the shared enterModal store, the state set here is local to the small sample
 * components.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublishArea } from '~/component/area/areaSelection';
import { CityCheckbox } from '~/component/area/CityCheckbox';
import { AreaPickerTabBar } from '~/component/area/LevelTabs';
import type { RegionChoice } from '~/component/area/RegionPicker';
import { RegionPickerModal } from '~/component/area/RegionPickerModal';
import { BaseTextInput } from '~/component/BaseTextInput';
import { BorderButton } from '~/component/buttons/Button';
import { ThemeButton } from '~/component/buttons/ThemeButton';
import { ShopDialog } from '~/component/dialog/ShopDialog';
import { HtmlContentView } from '~/component/HtmlContentView';
import { KitLogisticsStepRow } from '~/component/KitLogisticsStepRow';
import { GatedFlatList } from '~/component/lists/GatedFlatList';
import { KitColumnPickerModal } from '~/component/pickers/KitColumnPickerModal';
import { KitDatePickerModal } from '~/component/pickers/KitDatePickerModal';
import { PointsFilterPicker } from '~/component/pickers/PointsFilterPicker';
import { ListItem } from '~/component/rows/ListItem';
import { KitUnderlineTabBar } from '~/component/tabs/KitUnderlineTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { ShopEmptyView } from '~/component/views/EmptyView';
import { ShopHeader } from '~/component/views/HeaderBar';
import { settings } from '~/config/settings';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { ShopToast } from '~/feedback/ShopToast';
import { kitPhoneHelper } from '~/native/kitPhoneHelper';
import { enterModal } from '~/stores/enterModal';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { datefmt } from '~/utils/format';

/**
 * Gives every sample block the same heading and background, so the section below only lists
 * contents.
 */
function Part({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.part}>
      <Text style={styles.heading}>{title}</Text>
      {children}
    </View>
  );
}

/** A button that opens a picker in a sheet and then shows what was chosen. */
function Sheet({ title, children }: { title: string; children: (choose: (result: string) => void) => ReactNode }) {
  // Controls the layer alone. The content comes from a render function rather than plain children,
  // so that each caller can connect its picker's own confirm callback to choose.
  const [open, setOpen] = useState(false);
  // Survives closing and reopening, so the row goes on showing the last choice until another
  // replaces it.
  const [result, setResult] = useState('');
  // Also used for the backdrop and the back key, which therefore dismiss the sheet without
  // changing the result.
  const close = () => setOpen(false);
  // Takes a string because the pickers report different types; callers convert first, so option
  // index 1 arrives as '1' and a date as formatted text.
  const choose = (text: string) => {
    setResult(text);
    close();
  };
  return (
    <View style={styles.sheet}>
      <BorderButton text={title} onPress={() => setOpen(true)} style={styles.button} />
      <Text numberOfLines={2} style={styles.result}>
        {result}
      </Text>
      <ModalLayer visible={open} align="bottom" onBackdrop={close} onBack={close}>
        {children(choose)}
      </ModalLayer>
    </View>
  );
}

/**
 * Owns the page index that TabPager is given and reports back through onPage; without the state a
 * tab press would change nothing. It is used with three tabs and with a single one, to show the
 * bar in both cases.
 */
function Tabs({ tabs }: { tabs: string[] }) {
  const [page, setPage] = useState(0);
  return (
    <View style={styles.tabs}>
      <TabPager
        tabs={tabs}
        page={page}
        onPage={setPage}
        renderTabBar={props => (
          <KitUnderlineTabBar {...props} activeColor={colors.font} inactiveColor={colors.content} backgroundColor="#fff" />
        )}
        renderPage={index => <Text style={styles.page}>{tabs[index]}的内容</Text>}
      />
    </View>
  );
}

/**
 * Joins one field across the chosen levels. A missing field becomes an empty string instead of
 * being dropped, so positions still line up with the levels: values 1, undefined and 3 give
 * '1--3'. An empty choice gives an empty string.
 */
const joined = (choice: RegionChoice[], field: keyof RegionChoice) => choice.map(entry => entry[field] ?? '').join('-');

/**
 * Keeps the committed choice and feeds it back to the modal as three parallel hyphen-joined
 * strings of labels, values and levels, so reopening starts from what was chosen. Committing only
 * stores the choice; hiding is left to setModalVisible, whose argument is ignored.
 */
function Regions({ title, isNeed, beforeSelect }: { title: string; isNeed: boolean; beforeSelect?: boolean }) {
  const [visible, setVisible] = useState(false);
  const [choice, setChoice] = useState<RegionChoice[]>([]);
  return (
    <View style={styles.sheet}>
      <BorderButton text={title} onPress={() => setVisible(true)} style={styles.button} />
      <Text style={styles.result}>{joined(choice, 'label')}</Text>
      <RegionPickerModal
        visible={visible}
        setModalVisible={() => setVisible(false)}
        commitFun={setChoice}
        isNeed={isNeed}
        beforeSelect={beforeSelect}
        value={joined(choice, 'label')}
        addressCode={joined(choice, 'value')}
        level={joined(choice, 'level')}
      />
    </View>
  );
}

/**
 * Pairs an editable and a read-only view of the same areas. They share one state, so what is
 * confirmed in the first sheet is what the second one opens with.
 */
function PublishAreas() {
  // Each area is a path of codes from the outer level to the inner one, and the list starts with a
  // single path so that the editor has something selected.
  const [areas, setAreas] = useState<PublishArea[]>([['130000', '130100', '130102']]);
  return (
    <>
      <Sheet title="活动区域（编辑）">
        {choose => (
          <CityCheckbox
            pickerTitle="活动区域"
            isCityEdit
            publish_area={areas}
            cityCheckbox={chosen => {
              // Keeps the full paths, since choose receives only a count for display. With the
              // starting value confirmed unchanged, the row reads '1 个区县'.
              setAreas(chosen);
              choose(`${chosen.length} 个区县`);
            }}
          />
        )}
      </Sheet>
      <Sheet title="活动区域（查看）">
        {choose => <CityCheckbox pickerTitle="活动区域" publish_area={areas} cityCheckbox={chosen => choose(`${chosen.length} 个区县`)} />}
      </Sheet>
    </>
  );
}

/**
 * Shows the tab bar partway through a choice: the first two levels have values and the third is
 * null. It starts on index 1, the middle tab, and confirming moves to index 2, the level still
 * without a value.
 */
function LevelTabsSample() {
  const [active, setActive] = useState(1);
  return (
    <AreaPickerTabBar
      tabs={['广西壮族自治区', '百色市', '隆林各族自治县']}
      activeTab={active}
      goToPage={setActive}
      selectAddress={[{ value: 450000 }, { value: 451000 }, { value: null }]}
      onConfirm={() => setActive(2)}
    />
  );
}

/**
 * Imitates a paged source by lengthening a generated array. Reaching the end takes the count from
 * 20 to 40 and then to 60, where the cap holds it, so later calls set the same number and the list
 * stops growing. The row texts contain their number, which makes them usable as keys.
 */
function PagedList() {
  const [count, setCount] = useState(20);
  // The wrapper's fixed height bounds the list; without a bounded height it would have no end to
  // scroll to inside the sheet.
  return (
    <View style={styles.list}>
      <GatedFlatList
        data={Array.from({ length: count }, (_, index) => `第 ${index + 1} 条`)}
        keyExtractor={item => item}
        renderItem={({ item }) => <Text style={styles.page}>{item}</Text>}
        onEndReached={() => setCount(before => Math.min(60, before + 20))}
      />
    </View>
  );
}

/**
 * Used twice in the section: put through dataDesensitization for the row's tip, and passed
 * unaltered to the call.
 */
const phone = '13800138000';

/**
 * getTime counts milliseconds while datefmt is given seconds, hence the division: 1700000000000
 * becomes 1700000000. One pattern serves all the date sheets, whatever their mode.
 */
const dateText = (date: Date) => datefmt(date.getTime() / 1000, 'yyyy-MM-dd hh:mm');

/**
 * Packs the cases the HTML view has to cope with into one string: an unbroken run of 60 letters
 * that must wrap, a link, an immediate refresh to another page, and a script. The script comes
 * after the paragraph it rewrites, so that it would find it; the paragraph therefore keeps its
 * first wording only where scripts do not run.
 */
const sampleHtml = `<h3>商品详情</h3><p>图文说明随内容增高，长链接会换行：https://example.com/${'a'.repeat(60)}</p>
<p><a href="${settings.baseUrl}/partner/help">使用帮助</a></p><meta http-equiv="refresh" content="0;url=${settings.baseUrl}/partner/help">
<p id="script">脚本没有运行</p><script>document.getElementById('script').textContent = '脚本运行了';</script>`;

/**
 * Lays out the parts in order. The month picker gets getMonth() + 1 because JavaScript counts
 * months from 0, so March is passed as '3'. The points pickers may report no value, in which case
 * an empty string is stored. The first theme button flips subjectType between 'zy' and 'oto', with
 * any value other than 'zy' turning into 'zy'; that change outlives this page.
 */
export default function MerchantKitSection() {
  return (
    <>
      <Part title="标题栏">
        <ShopHeader title="店铺管理" leftText="返回" rightComponent={<Text>保存</Text>} />
      </Part>
      <Part title="提示与对话框">
        <ListItem title="商家提示（顶部）" onPress={() => ShopToast.show('保存成功', { position: 0 })} />
        <ListItem title="商家对话框" onPress={() => ShopDialog.confirm({ title: '温馨提示', contentText: '确定要下架该商品吗？' })} />
        <ListItem
          title="商家说明"
          onPress={() => ShopDialog.open({ isTip: true, contentText: '设置活动区域后，仅设置区域内的用户可查看活动信息' })}
        />
        <ListItem title="拨打电话" tip={kitPhoneHelper.dataDesensitization(phone)} onPress={() => kitPhoneHelper.call(phone)} />
      </Part>
      <Part title="下划线标签栏">
        <Tabs tabs={['待使用(3)', '已使用(0)', '已过期(12)']} />
        <Tabs tabs={['全部']} />
      </Part>
      <Part title="输入行">
        <BaseTextInput title="支付宝账号" placeholder="请输入支付宝账号" must useType="alipay" onChange={() => {}} />
        <BaseTextInput title="手机号" useType="mobile" value="13800138000" onChange={() => {}} />
        <BaseTextInput title="验证码" placeholder="请输入验证码" type="sms" useType="code" hideUnderLine onChange={() => {}} />
      </Part>
      <Part title="日期、时间与选项">
        <Sheet title="时间">{choose => <KitDatePickerModal pickerTitle="选择时间" sureClick={date => choose(dateText(date))} />}</Sheet>
        <Sheet title="日期">
          {choose => <KitDatePickerModal mode="date" pickerTitle="选择开工日期" sureClick={date => choose(dateText(date))} />}
        </Sheet>
        <Sheet title="日期和时间">
          {choose => <KitDatePickerModal mode="datetime" pickerTitle="选择发布时间" sureClick={date => choose(dateText(date))} />}
        </Sheet>
        <Sheet title="选项">
          {choose => (
            <KitColumnPickerModal
              title="选择付款方式"
              pickerList={['一次性付款', '分期付款']}
              selectedValue={1}
              onComfig={index => choose(String(index))}
            />
          )}
        </Sheet>
        <Sheet title="积分月份">
          {choose => (
            <PointsFilterPicker
              datatype="date"
              year={String(new Date().getFullYear())}
              day={String(new Date().getMonth() + 1)}
              sureClick={result => choose(result.date ?? '')}
            />
          )}
        </Sheet>
        <Sheet title="积分类型">
          {choose => <PointsFilterPicker datatype="type" title="积分" type={2} sureClick={result => choose(result.type ?? '')} />}
        </Sheet>
      </Part>
      <Part title="地区">
        <Regions title="省市区街道" isNeed />
        <Regions title="省市区" isNeed={false} />
        <Regions title="可只选上级" isNeed={false} beforeSelect />
        <PublishAreas />
        <LevelTabsSample />
      </Part>
      <Part title="主题按钮">
        <ThemeButton title="切换自营与本地生活" onPress={() => (enterModal.subjectType = enterModal.subjectType === 'zy' ? 'oto' : 'zy')} />
        <ThemeButton title="圆角" borderRadius={25} style={styles.rounded} />
      </Part>
      <Part title="图文内容">
        <HtmlContentView html={sampleHtml} />
        <HtmlContentView html="无边距" paddings={false} />
      </Part>
      <Part title="列表">
        <Sheet title="分页列表">{() => <PagedList />}</Sheet>
        <ShopEmptyView marginBottom={30} />
      </Part>
      <Part title="物流进度">
        <KitLogisticsStepRow hours="14:05" days="03-05" contentext="快件已到达深圳福田营业点，正在派送途中，请保持电话畅通。" />
        <KitLogisticsStepRow hours="08:30" days="03-05" contentext="快件已离开广州转运中心" index={1} lineHeight={50} />
      </Part>
    </>
  );
}

/**
 * The result text flexes to fill what the fixed 150-wide button leaves, so a long choice wraps
 * within the row instead of pushing the button aside. The tab sample needs its set height because
 * its pager sits in a scrolling column.
 */
const styles = StyleSheet.create({
  part: { marginBottom: 16, backgroundColor: '#fff' },
  heading: { padding: 12, fontSize: 13, color: colors.content, backgroundColor: colors.bodybg },
  tabs: { height: 110 },
  page: { padding: 16 },
  list: { height: 400, backgroundColor: '#fff' },
  sheet: { flexDirection: 'row', alignItems: 'center', padding: 8 },
  button: { width: 150, height: 40 },
  result: { flex: 1, marginLeft: 12 },
  rounded: { margin: 12 },
});
