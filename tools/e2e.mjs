// Browser tests of the built web app (dist/web) against the sandbox server.
import { existsSync, mkdtempSync, readdirSync, readFileSync } from 'node:fs';
import { availableParallelism, tmpdir } from 'node:os';
import { join } from 'node:path';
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
const failures = join(mkdtempSync(join(tmpdir(), 'e2e-')), 'failed');
const reporters = ['--test-reporter=spec', '--test-reporter-destination=stdout'];
const listing = ['--test-reporter=./tools/failedFiles.mjs', `--test-reporter-destination=${failures}`];
const test = (count, names, more = []) =>
  ended(run('node', ['--import', 'tsx', '--test', ...reporters, ...more, `--test-concurrency=${count}`, ...names], { env }));

let code = await test(atOnce, files, listing);
const failed = code === 0 ? [] : readFileSync(failures, 'utf8').split('\n').filter(Boolean);
if (failed.length > 0 && failed.length <= 3) {
  console.log('\nOnce more, one at a time, since a crowded machine upsets timing:');
  code = await test(1, failed);
}
process.exitCode = code;
