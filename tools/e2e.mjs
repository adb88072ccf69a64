// Browser tests of the built web app (dist/web) against the sandbox server.
import { existsSync, readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { chromiumPath } from './chromium.mjs';
import { ended, environment, run } from './processes.mjs';

if (!existsSync('dist/web/index.html')) {
  console.error('Build the web app first: npm run build:web');
  process.exit(1);
}
const wanted = process.argv.slice(2);
const files = readdirSync('e2e')
  .filter(name => name.endsWith('.test.ts') && (wanted.length === 0 || wanted.some(word => name.includes(word))))
  .map(name => `e2e/${name}`);
// They mostly wait.
const atOnce = Math.max(3, availableParallelism() - 2);
const env = { ...environment, CHROMIUM_PATH: await chromiumPath() };
process.exitCode = await ended(
  run('node', ['--import', 'tsx', '--test', '--test-reporter=spec', `--test-concurrency=${atOnce}`, ...files], { env }),
);
