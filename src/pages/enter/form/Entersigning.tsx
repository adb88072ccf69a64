/*
 * Builds the entry form from a list of row descriptions, checks what was entered and leads on to
 * the agreement or straight to submission. The subject, the type, the certificate type and the
 * presence of sub-categories decide which rows exist and what the check demands. Values live in
 * the shared enterFormStore, which rows and pickers read and write; the page itself keeps only
 * what is open and the category lists. Pressing the button completes missing sub-categories first,
 * then runs the check, and navigates or submits only if the page is still on top.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RegionPickerModal } from '~/component/area/RegionPickerModal';
import { ThemeButton } from '~/component/buttons/ThemeButton';
import { ThemedPromptModal } from '~/component/modals/ThemedPromptModal';
import { FormScroll } from '~/component/views/FormScroll';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { underLoading } from '~/feedback/underLoading';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { reqLocal } from '~/native/permissions';
import { otoEnterApi } from '~/services/enterApi';
import type { EnterPictureName } from '~/stores/enterFormFields';
import { enterFormStore } from '~/stores/enterFormStore';
import { enterModal } from '~/stores/enterModal';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { submitApplication } from '../agreement/submitApplication';
import { useEntry } from '../useEntry';
import { CategoryPickerList } from './CategoryPickerList';
import { EnterInputRow, EnterSectionTitle, EnterSelectRow, IdPhotoBlock } from './EnterFormParts';
import { type ExampleName, ExamplePrompt } from './ExamplePrompt';
import { formFault } from './formChecks';
import { type Choice, type FormRow, formRows } from './formRows';
import { SubCategories } from './SubCategories';
import { useExitQuestion } from './useExitQuestion';
import { useFormPhotos } from './useFormPhotos';

/**
 * The position in this list is what the store keeps as certificateType, so the order carries
 * meaning and the entries need no id.
 */
const certificates = [{ title: '法人代表' }, { title: '法人授权人' }];

/**
 * Pages count from 1 and stop at the count that the server reports: with a count of 3, page 2
 * leads to 3, and page 3 gives undefined, which ends the list. A count that is not a number fails
 * the comparison and ends it as well.
 */
const newCategories = () =>
  new PagedStore(
    1,
    async (page: number) => {
      const { data, page: pages } = await otoEnterApi.fetchCategory({ page, page_size: 10 });
      return { rows: data, next: page < Number(pages.count) ? page + 1 : undefined };
    },
    noop,
  );

/**
 * The Record type makes the compiler ask for a text for each choice, so a new choice cannot be
 * forgotten here. An empty or undefined text makes the row show its title instead.
 */
function chosenText(choice: Choice) {
  const { certificateType, storeCategory, storeCategory_2, address, localDetails } = enterFormStore;
  const texts: Record<Choice, string | undefined> = {
    certificate: certificates[certificateType]?.title,
    category: storeCategory.label,
    subCategory: storeCategory_2.label,
    region: address.label,
    position: localDetails.label,
  };
  return texts[choice];
}

interface RowProps {
  row: FormRow;
  /** A divider below it. */
  hasLine: boolean;
  onChoose: (choice: Choice) => void;
  onPhoto: ReturnType<typeof useFormPhotos>['ask'];
  onExample: (name?: ExampleName) => void;
}

/**
 * Reads the field values itself instead of getting them from the page, so typing in one field need
 * not draw the whole form again.
 */
const Row = observer(function Row({ row, hasLine, onChoose, onPhoto, onExample }: RowProps) {
  // These are taken off the store and called on their own, so they must not rely on being called
  // as its methods.
  const { onChange, onBlur, onPress, deleteImg, deleteIndustry } = enterFormStore;
  if (row.type === 'title') return <EnterSectionTitle title={row.title} />;
  if (row.type === 'select') {
    const { choice, title, hasPin = false } = row;
    return (
      <EnterSelectRow
        title={title}
        placeholder={chosenText(choice)}
        showLocalImg={hasPin}
        isShowLine={hasLine}
        onPress={() => onChoose(choice)}
      />
    );
  }
  // Slots of type 'industry' are deleted by number, the others by picture name, hence the two
  // conversions of the key. A row without an example gets no link.
  if (row.type === 'photos') {
    return (
      <IdPhotoBlock
        title={row.title}
        dataSource={enterFormStore[row.block]}
        ishowExm={row.example !== undefined}
        showDemo={() => onExample(row.example)}
        _showCameraModal={onPhoto}
        delete={(key, type) => (type === 'industry' ? deleteIndustry(Number(key)) : deleteImg(key as EnterPictureName))}
      />
    );
  }
  // A row that states its focus overrules the store: 'always' focuses, and other set values do
  // not. Only rows without one follow the field's autoFouces. Long inputs never have a divider.
  const { value, empty, autoFouces } = enterFormStore[row.field];
  return (
    <EnterInputRow
      id={row.field}
      placeholder={row.placeholder}
      value={value}
      isShowEmpty={empty}
      autoFocus={row.focus ? row.focus === 'always' : autoFouces}
      multiline={row.isLong}
      isShowLine={!row.isLong && hasLine}
      onChangeText={onChange}
      onBlur={onBlur}
      onPress={onPress}
    />
  );
});

/** Where applicants enter the papers and the place of the shop that they want to open. */
export default observer(function Entersigning({
  route,
}: ScreenProps<{ Entersigning: { shop_id?: number | string } | undefined }, 'Entersigning'>) {
  // Present when a listed shop is being claimed and undefined for a new one; it is passed on
  // unchanged to the submission or the agreement.
  const shop_id = route.params?.shop_id;
  const screen = useScreen();
  const runOnce = useAsyncLock();
  const exit = useExitQuestion();
  const photos = useFormPhotos();
  const [example, setExample] = useState<ExampleName>();
  const [open, setOpen] = useState<Choice>();
  const [categories] = useState(newCategories);
  const [subCategories] = useState(() => new SubCategories());
  // Taken from useEntry and not read from enterModal here, because a page opened above may change
  // the shared subject while this form is waiting below.
  const { subjectType, entertype } = useEntry();
  const { enterstep } = enterModal;
  const { certificateType, storeCategory, storeCategory_2, address, imgError, isLodading } = enterFormStore;
  const isLocal = subjectType === 'oto';

  // Only local shops have categories. The stored category code is read once, so that a form which
  // is already filled gets its sub-categories; later choices load theirs in the category picker.
  useEffect(() => {
    if (!isLocal) return;
    void categories.refresh();
    void subCategories.load(enterFormStore.storeCategory.code);
  }, [isLocal, categories, subCategories]);

  const close = () => setOpen(undefined);
  // A position is picked on a page of its own, after the location request calls back. The
  // applicant may have left by then, so the callback first asks whether this form is still on top.
  // Every other choice just opens its sheet.
  const choose = (choice: Choice) => {
    if (choice === 'position') reqLocal(() => screen.isOnTop() && navigationService.goToRoute('Addresssel'));
    else setOpen(choice);
  };

  // A function, so that next gets fresh values: after sub-categories have been loaded, list.length
  // is no longer what it was when the page was drawn.
  const kind = () => ({
    subject: subjectType,
    entertype,
    certificateType,
    hasSubCategories: subCategories.list.length > 0,
  });
  // The order matters: the check can demand a sub-category only when the list is known, so a
  // failed load stops here with a toast. The first fault found is shown and ends the attempt.
  const next = async () => {
    try {
      // Without the sub-categories nobody knows whether one is missing.
      if (isLocal && subCategories.isMissing) await underLoading(subCategories.complete());
    } catch (error) {
      return Toast.errorHandle(error);
    }
    // kind is called after the wait above, so the check sees the sub-categories that have just
    // arrived.
    const fault = formFault(enterFormStore, kind());
    if (fault) return Toast.show(fault);
    // Loading may have taken a while; without this test, someone who has gone back or opened
    // another page would be moved on from there.
    if (!screen.isOnTop()) return;
    if (!isLocal) navigationService.goToRoute('Enteragreement', { needShow: true });
    else if (enterstep === 6) await submitApplication(screen, shop_id);
    else navigationService.goToRoute('Enteragreement', { needShow: true, shop_id });
  };

  // A row has a divider unless a section title follows it. After the last row there is no next
  // one, and undefined is not 'title', so it gets a divider too.
  const rows = formRows(kind());
  // A picked region is stored as three texts joined by '-', for labels, values and levels. They
  // share one order, so the second part of each belongs to the same region. At most one picker is
  // visible, since open holds a single choice.
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <Header title="入驻签约" onBack={exit.ask} containerStyle={styles.header} />
      <FormScroll style={styles.ground}>
        {rows.map((row, index) => (
          <Row
            key={row.type === 'text' ? row.field : row.type === 'photos' ? row.block : row.title}
            row={row}
            hasLine={rows[index + 1]?.type !== 'title'}
            onChoose={choose}
            onPhoto={photos.ask}
            onExample={setExample}
          />
        ))}
        {isLocal && (
          <Text
            accessibilityRole="link"
            onPress={() => navigationService.goToRoute('Enteragreement', { needShow: false })}
            style={styles.agreement}
          >
            点击查看《入驻协议》
          </Text>
        )}
      </FormScroll>
      <ThemeButton title={enterstep === 6 ? '提交' : '下一步'} onPress={() => void runOnce(next)} />
      {isLodading && (
        <View style={styles.busy}>
          <LoadingView text="加载中" />
        </View>
      )}

      {exit.prompt}
      {photos.sheet}
      <ExamplePrompt name={example} onClose={() => setExample(undefined)} />
      <ThemedPromptModal
        visible={imgError}
        setModalVisible={enterFormStore.IMG_ERROR_CHANGE}
        boxWidth={290}
        cancelButton={false}
        title="所传照片不符合要求"
        contentView={<Text style={styles.fault}>请上传正确格式的照片。支持格式jpg、jpeg、png，大小不超过6M</Text>}
      />
      <RegionPickerModal
        visible={open === 'region'}
        setModalVisible={close}
        isNeed={isLocal}
        value={address.label}
        addressCode={address.code}
        level={address.level}
        commitFun={parts =>
          enterFormStore.addressChange(
            parts.map(part => part.label).join('-'),
            parts.map(part => part.value).join('-'),
            parts.map(part => part.level).join('-'),
          )
        }
      />
      <CategoryPickerList
        visible={open === 'certificate'}
        title="证件信息类型选择"
        categoryList={certificates}
        selectIndex={certificateType}
        onChoose={(_, index) => enterFormStore.idTypeChange(index)}
        onClose={close}
      />
      <CategoryPickerList
        visible={open === 'category'}
        title="请选择商铺所属分类"
        categoryList={categories}
        selectIndex={storeCategory.index}
        onChoose={({ id, title }, index) => {
          // The old sub-category belongs to the previous category, so it is cleared first. The
          // empty label brings back the row's title, and -1 leaves each entry unmarked. This also
          // happens when the same category is chosen again.
          enterFormStore.categoryChange_2('0', '', -1);
          enterFormStore.categoryChange(id, title, index);
          // Not awaited, so the form stays usable in the meantime; next looks at isMissing before
          // it runs the check.
          void subCategories.load(id);
        }}
        onClose={close}
      />
      <CategoryPickerList
        visible={open === 'subCategory'}
        title="请选择商铺所属子分类"
        categoryList={subCategories.list}
        selectIndex={storeCategory_2.index}
        onChoose={({ id, title }, index) => enterFormStore.categoryChange_2(id, title, index)}
        onClose={close}
      />
    </SafeAreaView>
  );
});

/**
 * The busy layer fills the page and is drawn after the form and the button, so it covers both.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      header: { backgroundColor: colors.elbg },
      ground: { backgroundColor: colors.minebg },
      agreement: { alignSelf: 'center', padding: 15, fontSize: 13, color: colors.theme },
      busy: { ...StyleSheet.absoluteFill },
      fault: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: colors.content },
    },
    { uiWidthPx: 375 },
  ),
);
