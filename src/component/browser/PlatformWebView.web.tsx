import { createElement, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type {
  WebViewErrorEvent,
  WebViewNavigation,
  WebViewNavigationEvent,
  WebViewProgressEvent,
} from 'react-native-webview/lib/WebViewTypes';
import { settings } from '~/config/settings';
import type { PlatformWebViewProps } from './PlatformWebView';

/** The address when the frame may open it: web pages only, never a script or a file. */
function webAddress(uri: string) {
  try {
    const url = new URL(uri);
    return url.protocol === 'http:' || url.protocol === 'https:' ? url : undefined;
  } catch {
    return undefined;
  }
}

/** A page of the app's own origin stays cut off from it; with scripts and its origin it could leave the sandbox. */
const pageRights = (url: URL) =>
  `allow-scripts allow-forms allow-popups allow-modals${url.origin === window.location.origin ? '' : ' allow-same-origin'}`;

/** Browsers have no such events of their own; these hold what the app reads. */
const event = <E,>(nativeEvent: object) => ({ nativeEvent }) as E;

/**
 * The web view as a sandboxed frame. A browser tells nothing of the pages that the user opens inside, so
 * `onShouldStartLoadWithRequest` is asked for the first address only, and the history is counted by loads.
 * The sandbox server's own pages report their links, see `sandbox/routes/pages.ts`.
 */
export function PlatformWebView({
  source,
  style,
  containerStyle,
  startInLoadingState,
  renderLoading,
  renderError,
  onLoadStart,
  onLoad,
  onLoadEnd,
  onLoadProgress,
  onError,
  onNavigationStateChange,
  onShouldStartLoadWithRequest,
  onContentHeight,
  onLink,
  ref,
}: PlatformWebViewProps) {
  const html = source && 'html' in source ? source.html : undefined;
  const uri = source && 'uri' in source ? source.uri : '';
  const url = html === undefined ? webAddress(uri) : undefined;

  const frame = useRef<HTMLIFrameElement>(null);
  const [turn, setTurn] = useState(0);
  const [isLoading, setLoading] = useState(true);
  const [allowed, setAllowed] = useState(false);
  const history = useRef<{ at: number; last: number; moving?: 1 | -1 }>({ at: -1, last: -1 });

  const state = (loading: boolean): WebViewNavigation => ({
    url: uri,
    title: '',
    loading,
    canGoBack: history.current.at > 0,
    canGoForward: history.current.at < history.current.last,
    lockIdentifier: 0,
    navigationType: 'other',
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: one start for each page and each reload
  useEffect(() => {
    history.current = { at: -1, last: -1 };
    const request = { ...state(true), isTopFrame: true, hasTargetFrame: true };
    const opens = html !== undefined || (url !== undefined && onShouldStartLoadWithRequest?.(request) !== false);
    setAllowed(opens);
    setLoading(opens);
    if (opens) {
      onLoadStart?.(event<WebViewNavigationEvent>(state(true)));
      onNavigationStateChange?.(state(true));
    } else if (!url) {
      onError?.(event<WebViewErrorEvent>({ ...state(false), code: -1, description: '无法打开该网址' }));
    }
  }, [uri, html, turn]);

  useEffect(() => {
    if (!settings.sandbox) return;
    const hear = ({ source, origin, data }: MessageEvent) => {
      if (source !== frame.current?.contentWindow || origin !== new URL(settings.baseUrl).origin) return;
      if (typeof data?.followedLink !== 'string') return;
      onShouldStartLoadWithRequest?.({ ...state(true), url: data.followedLink, isTopFrame: true });
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  });

  const step = (by: 1 | -1) => {
    const { at, last } = history.current;
    if (at + by < 0 || at + by > last) return;
    history.current.moving = by;
    // A frame's pages stand in the history of the window.
    if (by < 0) window.history.back();
    else window.history.forward();
  };
  useImperativeHandle(ref, () => ({
    goBack: () => step(-1),
    goForward: () => step(1),
    reload: () => setTurn(now => now + 1),
    stopLoading: () => setLoading(false),
  }));

  const observer = useRef<ResizeObserver>(undefined);
  useEffect(() => () => observer.current?.disconnect(), []);
  const followHeight = () => {
    const root = frame.current?.contentDocument?.documentElement;
    if (!root || !onContentHeight) return;
    observer.current?.disconnect();
    observer.current = new ResizeObserver(() => onContentHeight(Math.ceil(root.getBoundingClientRect().height)));
    observer.current.observe(root);
  };

  const followLinks = () =>
    frame.current?.contentDocument?.addEventListener('click', event => {
      // The frame has an `Element` of its own.
      const link = (event.target as Element).closest<HTMLAnchorElement>('a[href]');
      if (!link || link.getAttribute('href')?.startsWith('#')) return;
      event.preventDefault();
      onLink?.(link.href);
    });

  const loaded = () => {
    const { at, last, moving } = history.current;
    history.current = moving ? { at: at + moving, last } : { at: at + 1, last: at + 1 };
    setLoading(false);
    onLoadProgress?.(event<WebViewProgressEvent>({ ...state(false), progress: 1 }));
    onLoad?.(event<WebViewNavigationEvent>(state(false)));
    onLoadEnd?.(event<WebViewNavigationEvent>(state(false)));
    onNavigationStateChange?.(state(false));
    if (html === undefined) return;
    followHeight();
    followLinks();
  };

  return (
    <View style={[styles.box, containerStyle, style as StyleProp<ViewStyle>]}>
      {allowed &&
        createElement('iframe', {
          key: turn,
          ref: frame,
          title: '网页',
          // Foreign HTML runs no scripts here, so it may keep the origin through which its height is read.
          sandbox: url ? pageRights(url) : 'allow-same-origin',
          ...(url ? { src: url.href } : { srcDoc: html }),
          allow: 'fullscreen; geolocation',
          onLoad: loaded,
          style: { border: 0, width: '100%', height: '100%', display: 'block' },
        })}
      {startInLoadingState && isLoading && <View style={StyleSheet.absoluteFill}>{renderLoading?.()}</View>}
      {html === undefined && !url && <View style={StyleSheet.absoluteFill}>{renderError?.(undefined, -1, '')}</View>}
    </View>
  );
}

const styles = StyleSheet.create({ box: { flex: 1, overflow: 'hidden' } });
