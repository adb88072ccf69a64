/*
 * Puts the app's shared settings, address check and error screen around the platform's web view.
 * Owners' props are spread over the defaults, and what is set after them stays under this
 * component's control. Load requests and navigation events pass through here before the owner
 * hears of them. On the way the latest `canGoBack` is kept in a ref, from which the handle answers
 * without waiting for the page.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { WebViewProps as PlatformProps } from 'react-native-webview';
import { noop } from '~/config/constants';
import { LoadingView } from '~/feedback/LoadingView';
import { colors } from '~/theme/colors';
import { NetError } from '../views/NetError';
import { PlatformWebView, type PlatformWebViewHandle } from './PlatformWebView';
import { isForbidden } from './pageRequest';

export interface WebViewHandle extends PlatformWebViewHandle {
  isCanGoBack(): boolean;
}

export interface WebViewProps extends PlatformProps {
  ref?: Ref<WebViewHandle>;
}

/** What owners may change. */
const defaults: PlatformProps = {
  showsHorizontalScrollIndicator: false,
  showsVerticalScrollIndicator: false,
  mixedContentMode: 'compatibility',
  allowsFullscreenVideo: true,
  thirdPartyCookiesEnabled: true,
  allowsInlineMediaPlayback: true,
  geolocationEnabled: true,
  bounces: false,
  originWhitelist: ['*'],
  startInLoadingState: true,
};

/** The app's web view. Pages cannot send it messages. */
export function WebView({
  ref,
  onNavigationStateChange,
  onShouldStartLoadWithRequest,
  renderLoading = () => <LoadingView.Default />,
  ...props
}: WebViewProps) {
  const view = useRef<PlatformWebViewHandle>(null);
  // A ref and not state, so that a navigation draws nothing anew. It stays false until the first
  // navigation event.
  const canGoBack = useRef(false);
  // Built once. That works because each method reads its ref when it is called; before the inner
  // view is mounted the calls do nothing.
  useImperativeHandle(
    ref,
    () => ({
      isCanGoBack: () => canGoBack.current,
      goBack: () => view.current?.goBack(),
      goForward: () => view.current?.goForward(),
      reload: () => view.current?.reload(),
      stopLoading: () => view.current?.stopLoading(),
    }),
    [],
  );

  // The address check runs first, so the owner is never asked about a forbidden address. An owner
  // without a handler, or one that answers undefined, lets the page load.
  return (
    <PlatformWebView
      {...defaults}
      {...props}
      ref={view}
      textZoom={100}
      onMessage={noop}
      onShouldStartLoadWithRequest={request =>
        !isForbidden(request.url, request.isTopFrame) && (onShouldStartLoadWithRequest?.(request) ?? true)
      }
      onNavigationStateChange={event => {
        // Stored before the owner's callback, so that `isCanGoBack()` called from inside it
        // already gives the new answer.
        canGoBack.current = event.canGoBack;
        onNavigationStateChange?.(event);
      }}
      renderLoading={renderLoading}
      renderError={() => <NetError doRefresh={() => view.current?.reload()} style={styles.error} />}
    />
  );
}

const styles = StyleSheet.create({ error: { ...StyleSheet.absoluteFill, backgroundColor: colors.bodybg } });
