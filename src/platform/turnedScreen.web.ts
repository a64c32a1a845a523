/** Where the page is the phone, only the hand that holds it can turn it. */
export const canTurnScreen = (): boolean => !window.matchMedia('(max-width: 799px)').matches;
