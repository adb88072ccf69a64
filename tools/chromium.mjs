// Finds Chromium for the browser tests, and installs one where there is none.
import { execFileSync, spawnSync } from 'node:child_process';

/**
 * The path from the environment wins and is returned without a look at the disk; otherwise the
 * first name that the shell finds on its path counts.
 */
function find() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  // The shell without windows runs the tests in half the time.
  for (const name of ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']) {
    // `command -v` is built into the shell, hence the call through sh. An unknown name prints
    // nothing, and the empty text moves the loop on.
    const found = spawnSync('/bin/sh', ['-c', `command -v ${name}`], { encoding: 'utf8' }).stdout?.trim();
    if (found) return found;
  }
  return undefined;
}

function install() {
  // `getuid` does not exist on Windows. A missing apt-get does not throw here: `spawnSync` then
  // reports a null status, and the branch with npx is taken.
  const isDebianRoot = process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0;
  const quiet = { stdio: ['ignore', 'ignore', 'inherit'] };
  try {
    if (isDebianRoot) {
      execFileSync('apt-get', ['update', '-q'], quiet);
      execFileSync('apt-get', ['install', '-qy', '--no-install-recommends', 'chromium-headless-shell', 'fonts-noto-cjk'], quiet);
    } else execFileSync('npx', ['--no-install', 'playwright-core', 'install', 'chromium'], { stdio: 'inherit' });
  } catch {
    // Reported below.
  }
}

export async function chromiumPath() {
  const found = find();
  if (found) return found;
  console.log('No Chromium on this machine: installing one for the browser tests …');
  install();
  // A package from apt-get is now on the path. Playwright keeps its download in a folder of its
  // own, so its library is asked for the place below.
  const installed = find();
  if (installed) return installed;
  const { chromium } = await import('playwright-core');
  const { existsSync } = await import('node:fs');
  if (existsSync(chromium.executablePath())) return chromium.executablePath();
  throw new Error('The browser tests need Chromium: install it with your package manager, or set CHROMIUM_PATH to a Chrome or Chromium.');
}
