import { useState } from 'react';
import { View } from 'react-native';
import { QdzPageName } from '~/config/pageNames';
import { navigationService } from '~/core/navigationService';
import { Diment } from '~/host/metrics';
import { PlatformWebView } from './browser/PlatformWebView';

/** The HTML comes from the server, some of it from merchants, so its scripts never run. Forms could ask for a password. */
const policy = "script-src 'none'; form-action 'none'";

/** The fragment has no page of its own whose "https:" an address could take over. */
const withScheme = (fragment: string) => fragment.replace(/(\s(?:src|href|poster)\s*=\s*["']?)\/\//gi, '$1https://');

/** A document as wide as the phone around a fragment of HTML. */
export const htmlDocument = (fragment: string, paddings: boolean) => `<!DOCTYPE html>
<html>
<head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="${policy}">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<style>
html, body { margin: 0; padding: 0 ${paddings ? 10 : 0}px; }
body { font-family: sans-serif; }
div { max-width: 100%; word-wrap: break-word; word-break: break-all; float: none !important; }
p { margin: 0px; }
img { margin: 0; outline: 0; vertical-align: top; max-width: 100%; height: auto; }
</style>
</head>
<body style="padding:0px"><div>${withScheme(fragment)}<br/></div></body>
</html>`;

export interface HtmlContentViewProps {
  /** Servers send null or a number where a text is missing. */
  html?: string | number | null;
  /** A margin at both sides. */
  paddings?: boolean;
  /** In layout units. */
  width?: number;
}

/** The web view hands an address that isn't listed to other apps, without asking. */
const everyOrigin = ['*'];

const isWebPage = (address: string) => /^https?:/i.test(address);

/**
 * A refresh tag or a form must not open another page or app in the block's place. Pages framed in it may load:
 * Android doesn't ask about those, nor does it tell the frame.
 */
const staysInBlock = ({ url, isTopFrame }: { url: string; isTopFrame?: boolean }) =>
  /^about:/i.test(url) || (isTopFrame === false && isWebPage(url));

export function openLink(link: string) {
  if (isWebPage(link)) navigationService.goToRoute(QdzPageName.Linker, { title: '网页', link });
}

/** Of the fragments measured last: in a list, a row that comes back opens with its height, so that nothing jumps. */
const heights = new Map<string, number>();
const keptHeights = 100;

function keepHeight(fragment: string, height: number) {
  heights.delete(fragment);
  heights.set(fragment, height);
  const [oldest] = heights.keys();
  if (heights.size > keptHeights && oldest !== undefined) heights.delete(oldest);
}

/** A fragment of HTML from the server, as high as its content. */
export function HtmlContentView({ html: given, paddings = true, width = Diment.size.width }: HtmlContentViewProps) {
  const html = String(given ?? '');
  const fragment = `${width} ${paddings} ${html}`;
  const [height, setHeight] = useState(heights.get(fragment) ?? 1); // a view without a height lays nothing out
  const take = (measured: number) => {
    keepHeight(fragment, measured);
    setHeight(measured);
  };
  return (
    <View style={{ width, height }}>
      <PlatformWebView
        source={{ html: htmlDocument(html, paddings), baseUrl: 'about:blank' }}
        onContentHeight={take}
        onLink={openLink}
        onShouldStartLoadWithRequest={staysInBlock}
        originWhitelist={everyOrigin}
        setSupportMultipleWindows={false}
        allowFileAccess={false}
        scrollEnabled={false}
        bounces={false}
        automaticallyAdjustContentInsets
        contentInset={{ top: 0, left: 0 }}
      />
    </View>
  );
}
