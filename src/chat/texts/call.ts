export const callTexts = {
  'call.calling': ['در حال برقراری...', 'Calling...'],
  'call.incoming': ['تماس ورودی', 'Incoming call'],
  'call.connected': ['در تماس', 'Connected'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    call: typeof callTexts;
  }
}
