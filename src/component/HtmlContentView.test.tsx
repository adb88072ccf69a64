/*
 * Checks the document built around a server's fragment and the rules for what may load or open
 * from it. The web view is replaced by a function that draws nothing and keeps its props in
 * `view`, so a test renders the component first and then calls the handlers or runs the injected
 * script itself.
 */
import { render } from '@testing-library/react-native';
import type { WebViewProps } from 'react-native-webview';
import { navigationService } from '~/core/navigationService';
import { HtmlContentView, htmlDocument } from './HtmlContentView';

let view: WebViewProps;
jest.mock('react-native-webview', () => ({
  WebView: (props: WebViewProps) => {
    view = props;
    return null;
  },
}));

test('the document forbids scripts and forms before the foreign fragment begins', () => {
  const text = htmlDocument('<script>steal()</script>', true);
  const policy = text.indexOf(`content="script-src 'none'; form-action 'none'"`);
  // `indexOf` gives -1 for a missing policy, which would pass the comparison below on its own.
  expect(policy).toBeGreaterThan(0);
  expect(policy).toBeLessThan(text.indexOf('steal()'));
});

test('pictures and links without a scheme find their server', () => {
  const text = htmlDocument(
    '<img width="9" src="//cdn.example/a.png"><a href=//shop.example>//</a><img src="https://b.example//c.png">',
    true,
  );
  // Only a `//` that begins an attribute's value gets the scheme. The link's text `//` and the
  // second `//` in the complete address stay as they are.
  expect(text).toContain('src="https://cdn.example/a.png"><a href=https://shop.example>//</a><img src="https://b.example//c.png">');
});

// A web page may load only where `isTopFrame` is exactly false. Undefined counts as the block's
// own place, so the address is refused there.
test.each([
  ['about:blank', true, true],
  ['about:blank#part', true, true],
  ['https://foreign.example/', true, false],
  ['https://foreign.example/', undefined, false], // Android
  ['tbopen://item', true, false],
  ['https://video.example/player', false, true],
  ['alipays://pay', false, false],
])('the block may open %s (in its own place: %s): %s', (url, isTopFrame, allowed) => {
  render(<HtmlContentView html="" />);
  expect(view.originWhitelist).toEqual(['*']);
  expect(view.onShouldStartLoadWithRequest?.({ url, isTopFrame } as never)).toBe(allowed);
});

test('a tapped web link opens in the in-app browser, any other nowhere', () => {
  const open = jest.spyOn(navigationService, 'goToRoute').mockImplementation();
  render(<HtmlContentView html="" />);
  const tell = (data: string) => view.onMessage?.({ nativeEvent: { data, url: 'about:blank' } } as never);
  const tap = (href: string) => {
    // The address is offered both as a property and as an attribute, so the script may read
    // either.
    const link = { href, getAttribute: () => href };
    const page = {
      document: {
        documentElement: { getBoundingClientRect: () => ({ height: 0 }) },
        // Calls the listener as soon as it is registered, so running the script once amounts to
        // one tap on the link.
        addEventListener: (_: string, click: (event: object) => void) =>
          click({ target: { closest: () => link }, preventDefault: () => {} }),
      },
      window: { ReactNativeWebView: { postMessage: tell }, addEventListener: () => {} },
    };
    // The script's `document` and `window` become parameters, so it works on the fakes above and
    // leaves the test's own globals alone.
    new Function('document', 'window', String(view.injectedJavaScript))(page.document, page.window);
  };
  for (const address of ['weixin://pay', 'javascript:alert(1)', 'https://shop.example/a']) tap(address);
  tell('https://foreign.example/'); // by a page framed in the document, without a tap
  // Of three taps and one bare message, a single call remains: the tap on the https address.
  expect(open.mock.calls).toEqual([['linker', { title: '网页', link: 'https://shop.example/a' }]]);
});

test.each([
  [null, '<div><br/>'],
  [2026, '<div>2026<br/>'],
])('a server that sends %s in place of a text costs no page', (html, shown) => {
  render(<HtmlContentView html={html} />);
  // The value is made a string before the document is built: null becomes an empty fragment and
  // 2026 its digits. A raw number has no `replace`, so adding the schemes would throw.
  expect((view.source as { html: string }).html).toContain(shown);
});
