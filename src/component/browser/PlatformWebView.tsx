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
  ref?: Ref<PlatformWebViewHandle>;
}

const reportHeight = `(function () {
  var last = 0;
  function report() {
    var height = Math.ceil(document.documentElement.getBoundingClientRect().height);
    if (height !== last) window.ReactNativeWebView.postMessage(String((last = height)));
  }
  if (window.ResizeObserver) new ResizeObserver(report).observe(document.documentElement);
  window.addEventListener('load', report);
  report();
})();
true;`;

/** The phone's web view. Its browser counterpart is a sandboxed frame. */
export function PlatformWebView({ onContentHeight, ref, ...props }: PlatformWebViewProps) {
  if (!onContentHeight) return <WebView ref={ref as Ref<WebView>} {...props} />;
  return (
    <WebView
      ref={ref as Ref<WebView>}
      {...props}
      injectedJavaScript={reportHeight}
      onMessage={event => {
        const height = Number(event.nativeEvent.data);
        if (height > 0 && height < 1e6) onContentHeight(height);
      }}
    />
  );
}
