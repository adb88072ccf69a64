/*
 * Shows one form in two modes: without a category_id it applies for a new service, with one it
 * first loads the stored service and then edits its areas. The loaded data enters as the form's
 * start value and lives from then on in local state, as a category and a list of rows. Rows are
 * addressed by index, so the one region picker writes to whichever row was marked when it opened.
 * Saving checks category and areas, converts the rows for the server and then closes the screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RegionPickerModal } from '~/component/area/RegionPickerModal';
import { FormPage } from '~/component/forms/FormPage';
import { FormSection } from '~/component/forms/FormSection';
import { Image } from '~/component/image/Image';
import { kitImages } from '~/component/kitImages';
import { ShopHeader } from '~/component/views/HeaderBar';
import { Loaded } from '~/component/views/Loaded';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { movedUnderFinger } from '~/feedback/tapShield';
import { useAnswer } from '~/feedback/useAnswer';
import { tellOfChange } from '~/http/tellOfChange';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { type AreaRow, areaToSave, emptyRow, mostRows, rowOfArea, takeRegion } from './areaRows';
import { ServiceCategoryPicker } from './ServiceCategoryPicker';
import { type ServiceChoice, shopCategoryService } from './shopCategoryService';

interface ServiceForm {
  category?: ServiceChoice;
  /**
   * Holds at least one row: both starting points supply one, and only rows after the first get a
   * delete button. The check in save counts on this, because some() on an empty list finds nothing
   * to refuse.
   */
  areas: AreaRow[];
}

/**
 * The 30 named here has to agree with mostRows, which hides the add button once that many rows
 * exist.
 */
const areaHint = '若只填到省，则服务范围为全省，填到市则服务范围则为全市，填到街道为整个街道，最多可添加30个服务范围。';

/** The service as the shop has it. */
async function readForm(category_id: number | string): Promise<ServiceForm> {
  // Both requests must succeed, or the load fails as a whole. With is_filter 0 the list is
  // complete; the default one leaves out services that can no longer be applied for, which could
  // drop the very service being edited.
  const [{ category_name, spec_list }, choices] = await Promise.all([
    shopCategoryService.getDetails({ category_id }),
    shopCategoryService.getCategoryShowList({ is_filter: 0 }),
  ]);
  // The detail is read for a name, while saving needs the id of a choice, so the two are matched
  // by name.
  const category = choices.find(({ name }) => name === category_name);
  if (!category) throw new Error('a service that the platform does not list could not be saved');
  return { category, areas: spec_list.length > 0 ? spec_list.map(rowOfArea) : [emptyRow] };
}

type Params = { category_id?: number | string } | undefined;

/** Applies for a service at home, or changes where the shop offers it. */
export default function ApplyServer({ route }: ScreenProps<{ ApplyServer: Params }, 'ApplyServer'>) {
  const category_id = route.params?.category_id;
  if (!category_id) return <Form title="申请服务" start={{ areas: [emptyRow] }} />;
  const title = '修改服务';
  return (
    <Loaded
      load={() => readForm(category_id)}
      frame={content => (
        <SafeAreaView>
          <ShopHeader title={title} containerStyle={styles.white} />
          {content}
        </SafeAreaView>
      )}
    >
      {start => <Form title={title} start={start} isChange />}
    </Loaded>
  );
}

function Form({ title, start, isChange = false }: { title: string; start: ServiceForm; isChange?: boolean }) {
  const screen = useScreen();
  const answer = useAnswer();
  // The start value is read at the first render only, so the form has to be rendered with its data
  // already there.
  const [category, setCategory] = useState(start.category);
  const [areas, setAreas] = useState(start.areas);
  const [isChoosing, setChoosing] = useState(false);
  /** Whose region is being chosen. */
  const [current, setCurrent] = useState(0);
  const [isPicking, setPicking] = useState(false);

  const save = () => {
    if (!category) return Toast.show('请选择服务类目');
    // An empty addressCode means that nothing was chosen for that row. A region that stops at the
    // province has a code and passes.
    if (areas.some(({ addressCode }) => !addressCode)) return Toast.show('请选择服务范围');
    // A row coded 430000-430100 is sent with district_id and street_id 0. A row keeps its server
    // id when its region is changed; a new one sends an empty id.
    const apply = () => shopCategoryService.setCategorySave({ category_id: category.id, spec_list: areas.map(areaToSave) });
    void answer(async () => {
      // Awaited before the toast and the close, so a rejection here skips both and leaves the form
      // with its entries.
      await tellOfChange(apply(), () => appEvents.emit('refreshCategoryList'));
      Toast.show('申请成功');
      screen.close();
    });
  };
  const add = () => {
    movedUnderFinger();
    setAreas(rows => [...rows, emptyRow]);
  };
  const remove = (index: number) => {
    movedUnderFinger();
    setAreas(rows => rows.filter((_, at) => at !== index));
    // Deleting moves later rows up by one, so a remembered index may point to another row or past
    // the end: with three rows and current 2, deleting index 2 leaves only 0 and 1. Row 0 has no
    // delete button, which keeps 0 a valid index.
    setCurrent(0);
  };
  const pick = (index: number) => {
    setCurrent(index);
    setPicking(true);
  };
  // One picker serves all the rows, so it is handed the present region of the marked row.
  const { addressLevel, addressLabel, addressCode } = areas[current] ?? emptyRow;
  return (
    <FormPage title={title} button={{ text: '保存', onPress: save }}>
      <FormSection>
        <Touchable
          accessibilityRole="button"
          onPress={() => (isChange ? Toast.show('目前不能修改服务类目') : setChoosing(true))}
          containerStyle={styles.row}
        >
          <Text style={styles.label}>服务类目：</Text>
          <Choice text={category?.name} hint="请选择服务类目" />
        </Touchable>
      </FormSection>
      {areas.map((area, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an area in the form is known by its place and has no state of its own
        <FormSection key={index}>
          <View style={[styles.row, styles.line]}>
            <Touchable accessibilityRole="button" onPress={() => Toast.show(areaHint, { duration: 4000 })} containerStyle={styles.head}>
              <Text style={styles.label}>{`服务范围${index + 1}：`}</Text>
              <Image source={kitImages.whatmean} style={styles.mark} />
            </Touchable>
            {index > 0 && (
              <Touchable accessibilityRole="button" hitSlop={10} onPress={() => remove(index)}>
                <Text style={styles.remove}>删除</Text>
              </Touchable>
            )}
          </View>
          <Touchable accessibilityRole="button" onPress={() => pick(index)} containerStyle={styles.row}>
            <Choice text={area.addressLabel.split('-').join(' ')} hint="请选择服务范围" />
          </Touchable>
        </FormSection>
      ))}
      {areas.length < mostRows && (
        <Touchable accessibilityRole="button" onPress={add} containerStyle={styles.add}>
          <Text style={styles.addText}>添加服务范围</Text>
        </Touchable>
      )}
      {!isChange && <ServiceCategoryPicker show={isChoosing} confirm={setCategory} close={() => setChoosing(false)} />}
      <RegionPickerModal
        visible={isPicking}
        isNeed
        beforeSelect
        level={addressLevel}
        value={addressLabel}
        addressCode={addressCode}
        commitFun={choice => setAreas(rows => rows.map((row, index) => (index === current ? takeRegion(row, choice) : row)))}
        setModalVisible={() => setPicking(false)}
      />
    </FormPage>
  );
}

/**
 * An empty string counts as no text, so a row without a region, whose empty label stays empty
 * after split and join, shows the hint in the hint colour.
 */
const Choice = ({ text, hint }: { text?: string; hint: string }) => (
  <>
    <Text style={[styles.choice, !text && styles.hint]}>{text || hint}</Text>
    <ControlIcon name="right" color={colors.content} />
  </>
);

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  mark: { width: 14, height: 14 },
  row: { minHeight: 46, paddingVertical: 8, flexDirection: 'row', alignItems: 'center' },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.lineTip },
  head: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  label: { fontSize: 14, lineHeight: 20 },
  remove: { fontSize: 14, color: colors.theme },
  choice: { flex: 1, minWidth: 0, fontSize: 14, lineHeight: 20 },
  hint: { color: colors.content },
  add: {
    height: 44,
    marginTop: 14,
    marginHorizontal: 12,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.elbg,
  },
  addText: { fontSize: 14, color: colors.theme },
});
