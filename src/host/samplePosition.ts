/** Where the browser's stand-ins place the phone; the sandbox server knows this city. */
export const samplePosition = { latitude: 28.1941, longitude: 112.9823 };
