/*
 * Holds the colour sets that pictures take by number through `pick`, which wraps around: with six
 * sets, 0 and 6 get the same one, and reordering them recolours the pictures.
 */
import type { Palette } from './symbols';

export const palettes: Palette[] = [
  { main: '#EF6A4C', dark: '#C9432A', light: '#FFC4AE', ground: ['#FFF4EE', '#FFDCCB'] },
  { main: '#4FA08B', dark: '#2F7566', light: '#BFE6DA', ground: ['#F0FAF6', '#CFECE2'] },
  { main: '#5B8DEF', dark: '#3662BD', light: '#C5D8FF', ground: ['#F1F6FF', '#D3E2FF'] },
  { main: '#F2A93B', dark: '#C27A16', light: '#FFE2AE', ground: ['#FFF9EC', '#FFE9BE'] },
  { main: '#9A7BE0', dark: '#6C4DB6', light: '#DED0FB', ground: ['#F7F3FF', '#E2D7FB'] },
  { main: '#E8769A', dark: '#BD4A70', light: '#FBCBDA', ground: ['#FFF3F7', '#FBD5E1'] },
];
