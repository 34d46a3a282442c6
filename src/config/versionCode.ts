/** The number of this build. It grows with each release: stores and the forced-update check compare it. */
export const VERSION_CODE = 131;
