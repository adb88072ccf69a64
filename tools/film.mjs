// Records the sandbox's sample film: node tools/film.mjs. Browsers without patented codecs play WebM only.
import { writeFileSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { chromiumPath } from './chromium.mjs';

const browser = await chromium.launch({ executablePath: await chromiumPath() });
const page = await browser.newPage();
/**
 * This function runs inside the page, where canvas and recorder exist. It sees no variable of this
 * script, and its result must survive serialising, so the film comes back as base64 text.
 */
const base64 = await page.evaluate(async () => {
  const canvas = Object.assign(document.createElement('canvas'), { width: 360, height: 640 });
  const pen = canvas.getContext('2d');
  const length = 4000;
  const circle = (x, y, radius, colour) => {
    pen.fillStyle = colour;
    pen.beginPath();
    // An angle of 7 is more than a full turn of about 6.28, so the circle closes.
    pen.arc(x, y, radius, 0, 7);
    pen.fill();
  };
  /** The last picture is the first one again. */
  const draw = time => {
    // Runs from 0 to a full turn in 4000 ms. Whatever moves by whole periods of it ends where it
    // began, which lets the film loop.
    const turn = (time / length) * 2 * Math.PI;
    const ground = pen.createLinearGradient(0, 0, 360, 640);
    ground.addColorStop(0, '#FFB36B');
    ground.addColorStop(1, '#E5574B');
    pen.fillStyle = ground;
    pen.fillRect(0, 0, 360, 640);
    for (let index = 0; index < 8; index++) {
      const angle = turn + (index * Math.PI) / 4;
      circle(180 + 150 * Math.cos(angle), 300 + 210 * Math.sin(angle), 10 + 6 * (index % 3), 'rgba(255,255,255,.35)');
    }
    // The absolute sine of the doubled angle peaks four times a turn: the bag hops four times,
    // from 300 up to 274.
    const y = 300 - 26 * Math.abs(Math.sin(turn * 2));
    circle(180, 420, 60, 'rgba(0,0,0,.12)');
    pen.fillStyle = '#FFC21A';
    pen.beginPath();
    pen.roundRect(110, y - 50, 140, 150, 18);
    pen.fill();
    pen.lineWidth = 10;
    pen.strokeStyle = '#373737';
    pen.beginPath();
    pen.arc(180, y - 50, 34, Math.PI, 0);
    pen.stroke();
    circle(158, y + 10, 7, '#373737');
    circle(202, y + 10, 7, '#373737');
    pen.lineWidth = 6;
    pen.beginPath();
    pen.arc(180, y + 24, 16, 0.3, Math.PI - 0.3);
    pen.stroke();
  };
  const recorder = new MediaRecorder(canvas.captureStream(25), { mimeType: 'video/webm;codecs=vp8', videoBitsPerSecond: 300_000 });
  const parts = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);
  const ended = new Promise(resolve => {
    recorder.onstop = resolve;
  });
  // Gives the canvas its first picture before the recorder starts.
  draw(0);
  recorder.start();
  const start = performance.now();
  while (performance.now() - start < length) {
    draw(performance.now() - start);
    // Hands control back to the browser until its next frame; a loop that never waited would block
    // the page.
    await new Promise(requestAnimationFrame);
  }
  recorder.stop();
  // The recorder hands over its last data before it reports the stop, so the parts are complete
  // only from here on.
  await ended;
  const bytes = new Uint8Array(await new Blob(parts).arrayBuffer());
  // `btoa` wants one character for each byte. They are converted singly, since one call with all
  // bytes as arguments could exceed the engine's limit.
  return btoa(Array.from(bytes, byte => String.fromCharCode(byte)).join(''));
});
await browser.close();
writeFileSync('sandbox/pictures/film.webm', Buffer.from(base64, 'base64'));
