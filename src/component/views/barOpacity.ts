/** How far the bar over a page's picture is filled once the page is scrolled by `y`: wholly from 90 on. */
export const barOpacity = (y: number) => Math.min(1, Math.round((y / 90) * 100) / 100);
