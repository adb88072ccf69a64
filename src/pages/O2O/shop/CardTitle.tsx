import { StyleSheet } from 'react-native';
import { navigationService } from '~/core/navigationService';
import type { OtoShopDetail } from '~/services/otoShopApi';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** Opens the market of a shop whose name is known. */
export const marketOpener =
  (shopId: number | string, { shop_info: { name, rong_token, logo } }: OtoShopDetail, defaultCategory: number) =>
  () => {
    if (shopId && name)
      navigationService.openScreen('BusinessMarket', { shopId, title: name, rong_token, logo, defaultCategory }, 'shopId');
  };

interface CardTitleProps {
  title: string;
  link?: string;
  onLink?: () => void;
}

/** The first row of a card on a shop's page. With a link the whole row takes the tap. */
export const CardTitle = ({ title, link, onLink }: CardTitleProps) => (
  <Touchable accessibilityRole={onLink && 'button'} disabled={!onLink} onPress={onLink} containerStyle={styles.row}>
    <Text style={styles.title}>{title}</Text>
    {link && (
      <>
        <Text style={styles.link}>{link}</Text>
        <ControlIcon name="right" size={11} color={colors.content} />
      </>
    )}
  </Touchable>
);

const styles = StyleSheet.create({
  row: { paddingHorizontal: 12, paddingVertical: 12, flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, fontSize: 16, fontWeight: 'bold' },
  link: { marginRight: 3, fontSize: 12, color: colors.content },
});
