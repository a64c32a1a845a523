/*
 * Sends clicks with chosen counts to two buttons and records which ones get through to the body.
 */
import { keepDoublePressesTogether } from './doublePress';

test('the second press of a double one goes to the same button or to none', () => {
  document.body.innerHTML = '<button>Yes</button><button>Delete</button>';
  const [first, behind] = document.querySelectorAll('button');
  const heard: string[] = [];
  document.body.onclick = ({ target }) => heard.push((target as Element).innerHTML);
  keepDoublePressesTogether(document.body);
  const press = (button: Element | undefined, detail: number) =>
    button?.dispatchEvent(new MouseEvent('click', { bubbles: true, detail }));
  press(first, 1);
  press(first, 2);
  // A count above 1 on another button than the last one is stopped; the count of 1 below starts
  // anew and passes.
  press(behind, 3);
  expect(heard).toEqual(['Yes', 'Yes']);
  press(behind, 1);
  expect(heard.at(-1)).toBe('Delete');
});
