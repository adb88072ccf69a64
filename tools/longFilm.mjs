// Makes the sandbox's minute of film with sound, that sound alone, and the still, all from the short film: node tools/longFilm.mjs.
// Needs ffmpeg. A bar at the foot shows how far the film is; the tune plays a note each second.
import { execFileSync } from 'node:child_process';

const folder = 'sandbox/pictures';
const seconds = 60;
const ffmpeg = (...args) => execFileSync('ffmpeg', ['-y', '-v', 'error', ...args], { stdio: 'inherit' });

const tune = `aevalsrc='0.3*sin(2*PI*t*220*pow(2\\,mod(floor(t)*7\\,12)/12))*exp(-3*mod(t\\,1))':s=48000:d=${seconds}`;
const bar = 'color=0x373737:s=360x8:r=25';
const picture = `[0:v]fps=12.5[film];[film][1:v]overlay=x='-W+W*t/${seconds}':y=H-8:eval=frame`;
const film = ['-c:v', 'libvpx-vp9', '-b:v', '0', '-crf', '48', '-g', '63', '-cpu-used', '3'];
const sound = ['-c:a', 'libopus', '-b:a', '12k', '-ac', '1'];

ffmpeg(
  ...['-stream_loop', '-1', '-i', `${folder}/film.webm`, '-f', 'lavfi', '-i', bar, '-f', 'lavfi', '-i', tune],
  ...['-filter_complex', picture, '-t', String(seconds), ...film, ...sound, `${folder}/longFilm.webm`],
);
ffmpeg('-f', 'lavfi', '-i', tune, '-ac', '1', '-ar', '22050', '-b:a', '16k', `${folder}/sound.mp3`);
ffmpeg('-ss', '3', '-i', `${folder}/film.webm`, '-frames:v', '1', '-q:v', '4', `${folder}/film.jpg`);
