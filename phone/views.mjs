// What the app draws: the tree of native views that React commits, and the events that come back.

/**
 * @typedef {{ tag: number, view: string, props: any, handle: any, children: ViewNode[] }} ViewNode
 */

/** Every view has this place and size: journeys press by name, never by position. */
const FRAME = { x: 0, y: 0, width: 360, height: 700 };
const PLACE = [FRAME.x, FRAME.y, FRAME.width, FRAME.height];
const none = () => {};

/** @param {{ later: (work: () => void) => void, onCall: (name: string, values: any[]) => void }} setup */
export function createViews({ later, onCall }) {
  /** @type {Map<number, ViewNode[]>} */
  const roots = new Map();
  const laidOut = new WeakSet();
  let handleEvent;
  let priority = 0;
  let drawnAt = 0;

  /** @type {(node: ViewNode, name: string, payload?: object) => void} */
  function send(node, name, payload = {}) {
    handleEvent(node.handle, name, { target: node.tag, ...payload });
  }

  function commit(root, children) {
    roots.set(root, children);
    drawnAt = performance.now();
    later(() => {
      for (const node of nodesOf(roots.get(root) ?? [])) {
        if (!node.props.onLayout || !node.handle || laidOut.has(node.handle)) continue;
        laidOut.add(node.handle);
        send(node, 'topLayout', { layout: FRAME });
      }
    });
  }

  const measuring = {
    measure: (_node, done) => done(...PLACE, FRAME.x, FRAME.y),
    measureInWindow: (_node, done) => done(...PLACE),
    measureLayout: (_node, _relative, _fail, done) => done(...PLACE),
    getBoundingClientRect: () => PLACE,
    setNativeProps: (node, props) => onCall(`${node.view}.setNativeProps`, [props]),
    compareDocumentPosition: () => 0,
  };

  /** What React draws with. */
  const uiManager = {
    ...measuring,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => priority || 32,
    createNode: (tag, view, _root, props, handle) => ({
      tag,
      view,
      props: { ...props },
      handle,
      children: [],
    }),
    cloneNode: (node) => ({ ...node }),
    cloneNodeWithNewChildren: (node, children = []) => ({ ...node, children }),
    cloneNodeWithNewProps: (node, props) => ({ ...node, props: { ...node.props, ...props } }),
    cloneNodeWithNewChildrenAndProps: (node, ...rest) => {
      const [children, props] = rest.length > 1 ? rest : [[], rest[0]];
      return { ...node, children, props: { ...node.props, ...props } };
    },
    createChildSet: () => [],
    appendChild(parent, child) {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set, child) => void set.push(child),
    completeRoot: commit,
    registerEventHandler: (handler) => void (handleEvent = handler),
    dispatchCommand: (node, command, values) => onCall(`${node.view}.${command}`, [...values]),
    configureNextLayoutAnimation: none,
    sendAccessibilityEvent: none,
    setIsJSResponder: none,
    findShadowNodeByTag_DEPRECATED: () => null,
    findNodeAtPoint: none,
    getRelativeLayoutMetrics: () => [0, 0, 0, 0],
    startSurface: none,
  };

  /** What the app reads of its views as a page reads its elements. */
  const dom = {
    ...measuring,
    linkRootNode: (root, handle) => ({ tag: root, view: 'root', props: {}, handle, children: [] }),
    getOffset: () => [null, FRAME.x, FRAME.y],
    getScrollPosition: () => [0, 0],
    getScrollSize: () => [FRAME.width, FRAME.height],
    getInnerSize: () => [FRAME.width, FRAME.height],
    getBorderWidth: () => [0, 0, 0, 0],
    getTagName: (node) => `RN:${node.view}`,
    getTextContent: textOf,
    getChildNodes: () => [],
    getParentNode: () => null,
    isConnected: () => true,
    getElementById: () => null,
    hasPointerCapture: () => false,
    setPointerCapture: none,
    releasePointerCapture: none,
  };

  function touch(node, name, down) {
    const point = { identifier: 0, pageX: 5, pageY: 5, locationX: 5, locationY: 5, force: 0 };
    const touching = { ...point, target: node.tag, timestamp: performance.now(), targetSurface: 1 };
    const touches = down ? [touching] : [];
    priority = uiManager.unstable_DiscreteEventPriority;
    try {
      const payload = { ...touching, touches, changedTouches: [touching], targetTouches: touches };
      send(node, name, payload);
    } finally {
      priority = 0;
    }
  }

  return {
    uiManager,
    dom,
    send,
    /** When the app has drawn last. */
    drawnAt: () => drawnAt,
    /** All that is on the screen, and on those below it; the uppermost comes last. */
    all: () => [...roots.values()].flatMap((root) => [...nodesOf(root)]),
    async press(node) {
      touch(node, 'topTouchStart', true);
      await new Promise((resolve) => setTimeout(resolve, 30));
      touch(node, 'topTouchEnd', false);
    },
  };
}

/** @returns {Generator<ViewNode>} */
function* nodesOf(nodes) {
  for (const node of nodes) {
    yield node;
    yield* nodesOf(node.children);
  }
}

/** Without the marks that give a text its direction. @param {ViewNode} node */
export function textOf(node) {
  const parts = [...nodesOf([node])].filter(({ view }) => view === 'RCTRawText');
  return parts
    .map(({ props }) => props.text)
    .join('')
    .replace(/[\u200e\u200f\u2066-\u2069]/g, '');
}
