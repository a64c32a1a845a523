/** A failure with nothing to say to people: they read the words of the screen that met it. */
export class WordlessFailure extends Error {}
