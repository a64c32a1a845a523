const ADMIN_ROLES = ['admin', 'super_admin'];
const HR_ROLES = ['hr', 'hr_admin', 'hr_manager'];

export const isLeaveAdmin = (role?: string) => ADMIN_ROLES.includes(String(role).toLowerCase());

/** Administrators decide for HR as well. */
export const isLeaveHr = (role?: string) =>
  isLeaveAdmin(role) || HR_ROLES.includes(String(role).toLowerCase());
