/** The colours of the two businesses: "zy" the self-run mall, "oto" local life. */
export const subjectTheme = {
  zyBottomColor: ['#EBCE89', '#B38C5D'],
  otoBottomColor: ['#EF5837', '#EF5837'],
  zyColor: '#CBAA6B',
  otoColor: '#EF5837',
} as const;
