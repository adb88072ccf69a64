import { RenderHTML, type RenderHTMLProps } from '@native-html/render';
import { openLink } from '~/component/HtmlContentView';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';

const styleRules: RenderHTMLProps['allowedStyles'] = ['flexGrow', 'flexShrink', 'flexBasis'];
const baseStyle = { color: colors.font, fontSize: 14, lineHeight: 22 };
const linkRenderer = { a: { onPress: (_: unknown, address: string) => openLink(address) } };

interface ServerTextProps {
  html?: string;
  /** In layout units. */
  width?: number;
}

/** A package's details or an agreement, in the app's own type: of the text's own styles hardly any counts. */
export const ServerText = ({ html = '', width = Diment.size.width - 30 }: ServerTextProps) => (
  <RenderHTML source={{ html }} contentWidth={width} baseStyle={baseStyle} allowedStyles={styleRules} renderersProps={linkRenderer} />
);
