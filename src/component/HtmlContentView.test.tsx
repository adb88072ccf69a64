import { render } from '@testing-library/react-native';
import { navigationService } from '~/core/navigationService';
import type { PlatformWebViewProps } from './browser/PlatformWebView';
import { HtmlContentView, htmlDocument } from './HtmlContentView';

let view: PlatformWebViewProps;
jest.mock('./browser/PlatformWebView', () => ({
  PlatformWebView: (props: PlatformWebViewProps) => {
    view = props;
    return null;
  },
}));

test('the document forbids scripts before the foreign fragment begins', () => {
  const text = htmlDocument('<script>steal()</script>', true);
  expect(text.indexOf(`content="script-src 'none'"`)).toBeGreaterThan(0);
  expect(text.indexOf(`content="script-src 'none'"`)).toBeLessThan(text.indexOf('steal()'));
});

test('pictures and links without a scheme find their server', () => {
  const text = htmlDocument(
    '<img width="9" src="//cdn.example/a.png"><a href=//shop.example>//</a><img src="https://b.example//c.png">',
    true,
  );
  expect(text).toContain('src="https://cdn.example/a.png"><a href=https://shop.example>//</a><img src="https://b.example//c.png">');
});

test.each([
  ['about:blank', true, true],
  ['about:blank#part', true, true],
  ['https://foreign.example/', true, false],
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
  for (const address of ['weixin://pay', 'javascript:alert(1)', 'https://shop.example/a']) view.onLink?.(address);
  expect(open.mock.calls).toEqual([['linker', { title: '网页', link: 'https://shop.example/a' }]]);
});

test.each([
  [null, '<div><br/>'],
  [2026, '<div>2026<br/>'],
])('a server that sends %s in place of a text costs no page', (html, shown) => {
  render(<HtmlContentView html={html} />);
  expect((view.source as { html: string }).html).toContain(shown);
});
