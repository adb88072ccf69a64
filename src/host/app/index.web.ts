import { registerRootComponent } from 'expo';
import { appJson } from '~/config/appJson';
import { settings } from '~/config/settings';
import { hostControl } from '~/host/control';
import { notice } from '../notice';
import { prepareScreenScripts } from './screenScripts';
import type { AppState, HostApp } from './types';

const page = typeof document === 'undefined' ? undefined : document;

const backHandlers: (() => boolean)[] = [];

/** The Escape key is the phone's back key: when nobody takes it, the app is left. */
function pressBack() {
  if (![...backHandlers].reverse().some(handler => handler())) hostApp.exitApp();
}

page?.addEventListener(
  'keydown',
  event => {
    // While Chinese is typed, Escape belongs to the input method.
    if (event.key === 'Escape' && !event.isComposing) pressBack();
  },
  true, // before the page's elements: text fields keep their keys to themselves
);
hostControl.on('app.back', pressBack);
page?.addEventListener('visibilitychange', () => hostControl.emit('app.state', page.hidden ? 'background' : 'active'));

const isWebPage = (url: string) => /^https?:\/\//i.test(url);

export const hostApp: HostApp = {
  os: settings.browserOs,

  version: settings.browserAppVersion,

  displayName: appJson.displayName,

  exitApp() {
    hostControl.call('app.exitApp', [], undefined);
    if (!page) return;
    const line = page.createElement('p');
    line.textContent = '应用已退出';
    line.style.cssText = 'margin:40vh 0 0;text-align:center;font:16px sans-serif;color:#959595';
    page.body.replaceChildren(line);
  },

  onBackKey(handler) {
    backHandlers.push(handler);
    return () => {
      const index = backHandlers.lastIndexOf(handler);
      if (index >= 0) backHandlers.splice(index, 1);
    };
  },

  onStateChange: listener => hostControl.on<AppState>('app.state', listener),

  hideSplash() {
    hostControl.call('app.hideSplash', [], undefined);
    page?.getElementById('splash')?.remove();
  },

  registerRoot(_name, component) {
    registerRootComponent(component);
    prepareScreenScripts(); // after the line above, which brings the loader
  },

  canOpenURL: async url => hostControl.call('app.canOpenURL', [url], isWebPage(url)),

  async openURL(url) {
    const canOpen = hostControl.call('app.openURL', [url], isWebPage(url));
    if (!canOpen) {
      const scheme = url.split(':')[0];
      notice(`打开其他应用 ${scheme}`);
      throw new Error(`No app opens ${scheme} addresses here`);
    }
    if (page && isWebPage(url)) openTab(url);
  },
};

function openTab(url: string) {
  const tab = window.open('', '_blank');
  if (!tab) throw new Error('The browser has blocked the new tab');
  tab.opener = null; // the page there must not steer this one
  tab.location.href = url;
}
