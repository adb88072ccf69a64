/** Tells, in the browser, what a phone would do now. Not part of the app's own screens, so it bypasses its overlays. */
export function notice(text: string) {
  if (typeof document === 'undefined') return;
  const box = document.createElement('div');
  box.setAttribute('role', 'status');
  box.textContent = `手机功能演示：${text}`;
  box.style.cssText =
    'position:fixed;left:50%;bottom:72px;transform:translateX(-50%);max-width:300px;padding:8px 14px;border-radius:8px;' +
    'background:#373737;color:#fff;font:13px/18px sans-serif;overflow-wrap:anywhere;pointer-events:none;z-index:99999';
  document.body.append(box);
  setTimeout(() => box.remove(), 2500);
}
