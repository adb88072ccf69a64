/*
 * Lets the user search for an express company and pick one from a list with letter headings and a
 * letter index at the side. The keyword drives the request, the answer is turned into flat rows by
 * companyRows, and the offsets of those rows are computed in advance so that a tap on a letter can
 * jump there. A choice leaves the screen as an event, not as a return value, so whoever wants it
 * has to be listening before the user picks.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, TextInput, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { PlainImage } from '~/component/image/PlainImage';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import type { ExpressCompany } from '~/services/mallOrderTypes';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { zyOrderStore } from '../zyOrderStore';
import { type CompanyRow, companyRows } from './companyRows';

/**
 * Used for the offsets and for the styles alike. If a row were drawn higher or lower than these
 * say, each jump would miss by more the further down the list it goes.
 */
const rowHeight = px2dp._px2dp(100);
const headHeight = px2dp._px2dp(60);
/**
 * A plain string is a heading, an object is a company.
 */
const heightOf = (row: CompanyRow) => (typeof row === 'string' ? headHeight : rowHeight);
/** Below the top, when the user goes to a letter. */
const landing = 20;

/** Who carries a return. The choice goes out as "updateWuliuCompany". */
export default function ExpressCompanies() {
  const screen = useScreen();
  const [keyword, setKeyword] = useState('');
  // Undefined means that no answer has come yet and shows the loading view. An empty list means
  // that nothing matched and shows the hint.
  const [companies, setCompanies] = useState<readonly ExpressCompany[]>();
  const list = useRef<FlatList<CompanyRow>>(null);
  // Runs once with the initial keyword and again after each change of the text. An answer without
  // a value is ignored, so the rows found before stay on the screen.
  useEffect(() => {
    void zyOrderStore.getwuliuexpress({ keyword }).then(answer => answer && setCompanies(answer));
  }, [keyword]);

  // Only type and title are handed on, not the logo. The event goes out before the screen closes.
  const choose = ({ type, title }: ExpressCompany) => {
    appEvents.emit('updateWuliuCompany', { type, title });
    screen.close();
  };
  // Kept until a new answer comes, so typing alone neither sorts the rows again nor recomputes the
  // offsets that depend on them.
  const rows = useMemo(() => companyRows(companies ?? []), [companies]);
  // Where each row begins: the running total less the row's own height. Before scaling, the rows
  // E, EMS, eParcel, S begin at 0, 60, 160 and 260.
  const offsets = useMemo(() => {
    let offset = 0;
    return rows.map(row => {
      offset += heightOf(row);
      return offset - heightOf(row);
    });
  }, [rows]);
  // Aims at the row after the heading, which exists because a heading always has a company below
  // it, and stops 20 short of it. With the unscaled heights, S at index 3 leads to 320 - 20 = 300,
  // so the last strip of its heading stays in view.
  const goTo = (index: number) => list.current?.scrollToOffset({ offset: Math.max(0, (offsets[index + 1] ?? 0) - landing) });
  // getItemLayout gives the list its measures, so a jump can reach rows that were not rendered
  // yet. Company keys have a prefix that keeps them apart from the letters. With "handled" a tap
  // picks a company at once even while the keyboard is open. The side index walks over all rows
  // and skips the companies, because goTo needs the position within the whole list.
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title="选择物流公司" containerStyle={styles.header} />
      <View style={styles.search}>
        <ControlIcon name="search1" size={15} color={colors.searchTipColor} />
        <TextInput
          value={keyword}
          onChangeText={setKeyword}
          placeholder="请输入城市名查询"
          placeholderTextColor={colors.searchTipColor}
          underlineColorAndroid="transparent"
          allowFontScaling={false}
          style={styles.input}
        />
        {keyword !== '' && (
          <Touchable accessibilityRole="button" accessibilityLabel="清空" onPress={() => setKeyword('')} containerStyle={styles.clear}>
            <Image source={Images.d1} style={styles.clearIcon} />
          </Touchable>
        )}
      </View>
      {companies === undefined ? (
        <LoadingView.Default />
      ) : rows.length === 0 ? (
        <Text style={styles.none}>抱歉，未能找到相关物流公司，请修改后重试</Text>
      ) : (
        <View style={styles.fill}>
          <FlatList
            ref={list}
            data={rows}
            keyExtractor={row => (typeof row === 'string' ? row : `company-${row.type}`)}
            keyboardShouldPersistTaps="handled"
            getItemLayout={(_, index) => ({ index, length: heightOf(rows[index] ?? ''), offset: offsets[index] ?? 0 })}
            renderItem={({ item }) =>
              typeof item === 'string' ? (
                <Text style={styles.letter}>{item}</Text>
              ) : (
                <Touchable accessibilityRole="button" onPress={() => choose(item)} containerStyle={styles.company}>
                  <PlainImage source={item.img} style={styles.logo} />
                  <Text numberOfLines={1} style={styles.name}>
                    {item.title}
                  </Text>
                </Touchable>
              )
            }
          />
          <View style={styles.index}>
            {rows.map((letter, index) =>
              typeof letter === 'string' ? (
                <Touchable
                  key={letter}
                  accessibilityRole="button"
                  accessibilityLabel={`字母${letter}`}
                  onPress={() => goTo(index)}
                  containerStyle={styles.indexEntry}
                >
                  <Text style={styles.indexLetter}>{letter}</Text>
                </Touchable>
              ) : null,
            )}
          </View>
        </View>
      )}
    </SafeAreaView>
  );
}

/**
 * The letter column lies over the list. With "box-none" it takes no touches itself, only its
 * letters do, so rows beneath the gaps can still be tapped and scrolled.
 */
const styles = StyleSheet.create({
  ...px2dp({
    search: {
      height: 64,
      marginHorizontal: 24,
      marginBottom: 16,
      paddingLeft: 24,
      flexDirection: 'row',
      alignItems: 'center',
      borderRadius: 32,
      backgroundColor: colors.minebg,
    },
    clear: { padding: 16 },
    clearIcon: { width: 30, height: 30 },
    none: { marginTop: 30, paddingHorizontal: 30, fontSize: 13, lineHeight: 20, textAlign: 'center', color: 'red' },
    letter: {
      height: px2dp._not(headHeight),
      paddingHorizontal: 30,
      lineHeight: headHeight,
      fontSize: 13,
      color: colors.content,
      backgroundColor: colors.bodybg,
    },
    company: {
      height: px2dp._not(rowHeight),
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.lineTip,
      paddingHorizontal: 30,
      flexDirection: 'row',
      alignItems: 'center',
    },
    logo: { width: 60, height: 60, borderRadius: 30 },
    name: { flexShrink: 1, marginLeft: 20, fontSize: 14 },
    index: { position: 'absolute', right: 0, top: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'box-none' },
    indexEntry: { paddingVertical: 4, paddingHorizontal: 20 },
  }),
  header: { backgroundColor: colors.elbg },
  fill: { flex: 1 },
  // A browser's input has a width of its own.
  input: { flex: 1, minWidth: 0, marginLeft: 6, padding: 0, fontSize: 14, color: colors.title },
  indexLetter: { fontSize: 12, color: colors.theme },
});
