/*
 * Parses a framed page without running its script, so that the script can still be counted.
 */
import { framedPage } from './framedPage';

test('a page keeps its own layout mode, and what it stored can’t close the script', () => {
  const stored = '</script><script>steal()</script>';
  const framed = framedPage('<!DOCTYPE html><p>Page', {
    address: 'https://maps.example/',
    hasBridge: true,
    storage: [['layer', stored]],
  });
  const page = new DOMParser().parseFromString(framed, 'text/html');
  // The doctype must stay ahead of the added script, or the page falls into quirks mode.
  expect(page.compatMode).toBe('CSS1Compat');
  expect(page.querySelectorAll('script')).toHaveLength(1);
  expect(page.body.textContent).toBe('Page');
});
