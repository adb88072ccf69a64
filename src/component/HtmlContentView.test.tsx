import { htmlDocument } from './HtmlContentView';

jest.mock('./browser/PlatformWebView', () => ({ PlatformWebView: () => null }));

test('the document forbids scripts before the foreign fragment begins', () => {
  const text = htmlDocument('<script>steal()</script>', true);
  expect(text.indexOf(`content="script-src 'none'"`)).toBeGreaterThan(0);
  expect(text.indexOf(`content="script-src 'none'"`)).toBeLessThan(text.indexOf('steal()'));
});
