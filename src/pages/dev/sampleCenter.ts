/** The middle of 长沙. */
export const sampleCenter = { latitude: 28.2282, longitude: 112.9388 };
