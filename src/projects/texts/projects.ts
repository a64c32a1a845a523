/**
 * Holds the titles and bodies of project notifications, Persian first and English second. The
 * names in double braces are filled by `projectNotificationTexts`, so they must be the same in
 * both languages and match what is passed there, such as `actor`, `card` and `comment`.
 */
export const projectsTexts = {
  'projects.notificationDueTitle': ['موعد نزدیک است', 'Due soon'],
  'projects.notificationDueBodyCard': ['«{{card}}» به‌زودی موعد دارد', '"{{card}}" is due soon'],
  'projects.notificationWatchTitle': ['تغییر در یک کار', 'Card update'],
  'projects.notificationWatchBody': [
    '{{actor}}: {{message}} — «{{card}}»',
    '{{actor}}: {{message}} — "{{card}}"',
  ],
  'projects.notificationAssignedTitle': ['به شما سپرده شد', 'Assigned to you'],
  'projects.notificationAssignedBody': [
    '{{actor}} شما را به «{{card}}» اختصاص داد',
    '{{actor}} assigned you to "{{card}}"',
  ],
  'projects.notificationMentionTitle': ['از شما نام برده شد', 'Mentioned in comment'],
  'projects.notificationMentionBody': [
    '{{actor}} شما را در «{{card}}» منشن کرد: {{comment}}',
    '{{actor}} mentioned you on "{{card}}": {{comment}}',
  ],
  'projects.notificationAutomationTitle': ['تغییر در پروژه', 'Project update'],
} as const;

/**
 * Makes these keys known to the catalogue's types; nothing happens here at run time.
 */
declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    projects: typeof projectsTexts;
  }
}
