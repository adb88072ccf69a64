import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import * as pageNames from '~/config/pageNames';
import { centreMenu } from '../../sandbox/data/centreMenu';
import { customPage, tabbedTab, tabs } from '../../sandbox/data/tabs';
import type { User } from '../../sandbox/user';
import { BaseRouteMap } from './routes';

/** The tab frame and its tabs, and what a menu acts on by itself. */
const otherTargets = ['App', 'Home', 'Mine', 'CustomerPage', 'MaterialPage'];
const isKnown = (name: string) => name in BaseRouteMap || otherTargets.includes(name);

const root = join(__dirname, '../..');
const sourcesOf = (folder: string) =>
  readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })
    .filter(file => /\.tsx?$/.test(file) && !/\.test\.tsx?$|[rR]outes\.ts$|pageNames\.ts$/.test(file))
    .map(file => readFileSync(join(root, folder, file), 'utf8'));
const appSources = sourcesOf('src').join('\n');

/** Of the records in a reply of the server, those that name a route. */
function namedRoutes(value: unknown): string[] {
  if (typeof value !== 'object' || value === null) return [];
  const { type, data, location } = value as { type?: string; data?: { name?: string }; location?: string };
  const own = type === 'functional' || type === 'head_more' ? data?.name : location;
  return [own ?? [], ...Object.values(value).map(namedRoutes)].flat();
}

test('screens open only routes that there are', () => {
  // The navigator's own functions take any text.
  const opened = [...appSources.matchAll(/\b(?:navigation|navigationService)\.\w+\(\s*'(\w+)'/g)].map(([, name]) => name ?? '');
  expect(opened.length).toBeGreaterThan(100);
  // A row of the component list names a page that never was.
  expect(opened.filter(name => !isKnown(name) && name !== 'template')).toEqual([]);
});

test('the sandbox’s pages and menus name only routes that there are', () => {
  const menu = centreMenu({ balance: { user: 0 } } as User, { today: '0', month: '0' });
  const pages = [1, 2, 3, 4].map(id => customPage(String(id)));
  const named = namedRoutes([tabs, tabbedTab, pages, menu]);
  expect(named.length).toBeGreaterThan(20);
  expect(named.filter(name => !isKnown(name))).toEqual([]);
});

test('something leads to every route', () => {
  const constants = Object.values(pageNames).flatMap(table => Object.entries(table));
  const all = `${appSources}\n${sourcesOf('sandbox/data').join('\n')}`;
  const isNamed = (route: string) =>
    all.includes(`'${route}'`) || constants.some(([key, name]) => name === route && all.includes(`PageName.${key}`));
  // The one takes the app's place when there is no network.
  expect(Object.keys(BaseRouteMap).filter(route => !isNamed(route) && route !== 'netError')).toEqual([]);
});
