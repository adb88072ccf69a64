import type { Ref } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';

export interface PlatformWebViewHandle {
  goBack(): void;
  goForward(): void;
  reload(): void;
  stopLoading(): void;
}

export interface PlatformWebViewProps extends WebViewProps {
  /** Follows the height of the document. Takes the place of `onMessage` and `injectedJavaScript`. */
  onContentHeight?: (height: number) => void;
  /** With `onContentHeight`: gets the address of a tapped link, which then isn't followed. */
  onLink?: (address: string) => void;
  ref?: Ref<PlatformWebViewHandle>;
}

/** Pages framed in the document can send messages as well, but don't know this. */
const seal = `${Math.random()} `;

const reports = `(function () {
  var last = 0;
  function report() {
    var height = Math.ceil(document.documentElement.getBoundingClientRect().height);
    if (height !== last) window.ReactNativeWebView.postMessage('${seal}' + (last = height));
  }
  if (window.ResizeObserver) new ResizeObserver(report).observe(document.documentElement);
  window.addEventListener('load', report);
  report();
  document.addEventListener('click', function (event) {
    var link = event.target.closest && event.target.closest('a[href]');
    if (!link || link.getAttribute('href')[0] === '#') return;
    event.preventDefault();
    window.ReactNativeWebView.postMessage('${seal}' + link.href);
  }, true);
})();
true;`;

/** The phone's web view. Its browser counterpart is a sandboxed frame. */
export function PlatformWebView({ onContentHeight, onLink, ref, ...props }: PlatformWebViewProps) {
  if (!onContentHeight) return <WebView ref={ref as Ref<WebView>} {...props} />;
  return (
    <WebView
      ref={ref as Ref<WebView>}
      {...props}
      injectedJavaScript={reports}
      onMessage={({ nativeEvent: { data } }) => {
        if (!data.startsWith(seal)) return;
        const told = data.slice(seal.length);
        const height = Number(told);
        if (Number.isNaN(height)) onLink?.(told);
        else if (height > 0 && height < 1e6) onContentHeight(height);
      }}
    />
  );
}
