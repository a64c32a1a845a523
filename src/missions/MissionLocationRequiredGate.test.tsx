import { act, render, screen } from '@testing-library/react';
import { i18n } from '../core/i18n';
import { api } from '../gateway/api';
import { isLocationServicesEnabled } from '../session/permissions';
import { MissionsHost } from './MissionLocationRequiredGate';

jest.mock('../session/permissions');

type Answer = Awaited<ReturnType<typeof api.getMyActiveMission>>;

const RUNNING: Answer['data'] = { id: 'm1', status: 'IN_PROGRESS' };

test('a late answer about a mission that has ended does not close the app', async () => {
  await i18n.changeLanguage('en');
  jest.useFakeTimers();
  jest.mocked(isLocationServicesEnabled).mockResolvedValue(false);
  const getMission = jest.spyOn(api, 'getMyActiveMission').mockResolvedValue({ data: RUNNING });
  const isClosed = () => screen.queryByText('Location must stay on') !== null;
  const nextCheck = () => act(async () => void jest.advanceTimersByTime(15_000));
  render(<MissionsHost>Home</MissionsHost>);
  await act(async () => {});
  expect(isClosed()).toBe(true);

  let answerLate = (_answer: Answer) => {};
  getMission.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  await nextCheck();
  getMission.mockResolvedValue({ data: null });
  await nextCheck();
  expect(isClosed()).toBe(false);
  await act(async () => answerLate({ data: RUNNING }));
  expect(isClosed()).toBe(false);
  jest.useRealTimers();
});
