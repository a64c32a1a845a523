import { service } from '../service';
import { formQuery, path, type Filter, type Id } from '../url';

const attendance = service('attendance');

export interface PagePresentUser {
  userId: string;
  name: string;
  workPlaceName?: string;
}

/** A colleague's call to come over. */
export interface PageRequest {
  _id: string;
  fromUserId?: string | { name?: string; phone?: string; email?: string } | null;
  createdAt?: string;
  /** Empty while unread. */
  readAt?: string | null;
}

/** Where the server found a colleague. */
export interface PageLocation {
  workPlaceName?: string;
  campusLabel?: string;
  area?: string;
}

export interface NewPageRequest {
  toUserId: Id;
  mode: 'come_to_me' | 'where_are_you';
}

export const pagingEndpoints = {
  getPagePresentUsers: () => attendance.get<PagePresentUser[]>(path`/page-requests/present-users`),
  createPageRequest: (page: NewPageRequest) =>
    attendance.post<Partial<PageRequest> & { location?: PageLocation }>(path`/page-requests`, page),
  getPageInbox: (filter?: Filter) =>
    attendance.get<PageRequest[]>(path`/page-requests/inbox`, formQuery(filter)),
  markPageRequestRead: (id: Id) => attendance.patch(path`/page-requests/${id}/read`),
};
