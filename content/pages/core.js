// The base of every page: function components with state, and a reconciler that tells the host only what changed.
// The host calls what this function returns; pages use the names that it puts into the global object.
(function (host) {
  "use strict";

  const nothing = Object.freeze({});
  const deepest = 100; // elements and components in one another
  const elements = new Map(); // by the number that the host knows them by
  const readers = new Map(); // for each global the components that read it
  let dirty = []; // components to render
  let effects = []; // what is to run after rendering
  let crowded = []; // elements whose children came, went or moved
  let timers = [];
  let lastId = 0;
  let lastTimer = 0;
  let current = null; // the component that renders
  let hook = 0;

  // Nodes

  function h(type, props, ...children) {
    return { type, props: props || nothing, children };
  }

  /** Puts nested lists into one. Every child keeps its own key, or else its place in its list. */
  function flatten(children, before, nodes, keys) {
    for (let i = 0; i < children.length; i++) {
      const child = children[i];
      if (child === null || child === undefined || typeof child === "boolean" || child === "") continue;
      if (Array.isArray(child)) {
        flatten(child, before + i + "/", nodes, keys);
        continue;
      }
      const key = typeof child === "object" ? child.props.key : undefined;
      nodes.push(child);
      keys.push(key !== undefined ? before + "#" + key : before === "" ? i : before + i);
    }
  }

  function typeOf(node) {
    return typeof node === "object" ? node.type : "text";
  }

  function isSame(a, b) {
    if (a === b) return true;
    for (const name in a) if (a[name] !== b[name]) return false;
    for (const name in b) if (!(name in a)) return false;
    return true;
  }

  function isSameList(a, b) {
    if (a.length !== b.length) return false;
    for (let i = 0; i < a.length; i++) if (a[i] !== b[i]) return false;
    return true;
  }

  // Life

  function create(node, key, parent) {
    if (typeof node !== "object") node = h("text", null, node);
    if (parent && parent.depth >= deepest) {
      host.report("It contains itself without end.", "", nameOf(parent));
      node = h("box");
    }
    const one = { node, key, parent, depth: parent ? parent.depth + 1 : 0, id: 0, kids: [], order: [], hooks: null, isDirty: false, isGone: false, isCrowded: false };
    if (typeof node.type === "function") {
      one.hooks = [];
      render(one);
      return one;
    }
    one.id = ++lastId;
    elements.set(one.id, one);
    host.create(one.id, node.type);
    if (node.props !== nothing) setAll(one, nothing, node.props);
    if (node.children.length > 0) fill(one, node.children);
    return one;
  }

  function update(one, node) {
    if (typeof node !== "object") node = h("text", null, node);
    const old = one.node;
    if (old === node) return;
    one.node = node;
    if (one.hooks) {
      if (one.isDirty || !isSame(old.props, node.props) || !isSameList(old.children, node.children)) render(one);
      return;
    }
    setAll(one, old.props, node.props);
    if (old.children.length + node.children.length > 0) fill(one, node.children);
  }

  function fill(one, children) {
    if (one.node.type !== "text") {
      reconcile(one, children);
      return;
    }
    const only = children.length === 1 ? children[0] : null;
    const text = typeof only === "string" || typeof only === "number" ? String(only)
      : children.flat(Infinity).filter(part => part !== null && part !== undefined && typeof part !== "boolean").join("");
    if (text === one.text) return;
    one.text = text;
    host.set(one.id, "text", text);
  }

  function setAll(one, old, props) {
    for (const name in props) {
      const value = props[name];
      if (value === old[name] || name === "key") continue;
      if (name === "ref") value.current = handleOf(one);
      else if (typeof value !== "function") host.set(one.id, name, value);
      else if (typeof old[name] !== "function") host.set(one.id, name, true); // the function itself is looked up when it is called
    }
    if (old !== nothing) for (const name in old) if (!(name in props) && name !== "key" && name !== "ref") host.set(one.id, name, undefined);
  }

  function render(one) {
    one.isDirty = false;
    const [outer, outerHook] = [current, hook];
    let output;
    try {
      current = one;
      hook = 0;
      const { props, children } = one.node;
      output = one.node.type(children.length > 0 ? { ...props, children } : props);
    } catch (error) {
      report(error, nameOf(one)); // what it showed before stays
      return;
    } finally {
      current = outer;
      hook = outerHook;
    }
    reconcile(one, [output]);
  }

  function reconcile(one, children) {
    const nodes = [];
    const keys = [];
    flatten(children, "", nodes, keys);
    const before = one.kids;
    if (before.length === 0) {
      if (nodes.length === 0) return;
      one.kids = nodes.map((node, i) => create(node, keys[i], one));
      crowd(one);
      return;
    }
    const now = [];
    let others = null; // those that do not stand where they stood, by key
    let kept = 0;
    let hasMoved = before.length !== nodes.length;
    for (let i = 0; i < nodes.length; i++) {
      let old = before[i];
      if (!old || old.key !== keys[i]) {
        if (!others) others = new Map(before.map(kid => [kid.key, kid]));
        old = others.get(keys[i]);
      }
      if (old && old.isTaken !== now && old.node.type === typeOf(nodes[i])) {
        old.isTaken = now;
        kept++;
        update(old, nodes[i]);
      } else {
        old = create(nodes[i], keys[i], one);
        old.isTaken = now;
      }
      if (old !== before[i]) hasMoved = true;
      now.push(old);
    }
    one.kids = now;
    if (kept < before.length) for (const kid of before) if (kid.isTaken !== now) remove(kid, true);
    if (hasMoved) crowd(one);
  }

  /** Marks the element around a component, whose children have to be put in order. */
  function crowd(one) {
    while (one && one.hooks) one = one.parent;
    if (!one || one.isCrowded) return;
    one.isCrowded = true;
    crowded.push(one);
  }

  function arrange() {
    for (const one of crowded) {
      one.isCrowded = false;
      if (one.isGone) continue;
      const order = [];
      collect(one.kids, order);
      const seen = one.order.length > 0 ? one.order.filter(id => elements.has(id)) : one.order;
      if (seen.length === 0) for (let i = 0; i < order.length; i++) host.insert(one.id, order[i], i);
      else for (let i = 0; i < order.length; i++) {
        if (seen[i] === order[i]) continue;
        host.insert(one.id, order[i], i);
        const at = seen.indexOf(order[i], i);
        if (at >= 0) seen.splice(at, 1);
        seen.splice(i, 0, order[i]);
      }
      one.order = order;
    }
    crowded = [];
  }

  function collect(kids, order) {
    for (const kid of kids) {
      if (kid.hooks) collect(kid.kids, order);
      else order.push(kid.id);
    }
  }

  function remove(one, isTop) {
    one.isGone = true;
    if (one.hooks) {
      for (const kept of one.hooks) {
        if (kept.leave) guard(kept.leave, nameOf(one));
        if (kept.global) readers.get(kept.global).delete(one);
      }
    } else {
      elements.delete(one.id);
      if (one.node.props.ref) one.node.props.ref.current = null;
      if (isTop) host.remove(one.id);
    }
    for (const kid of one.kids) remove(kid, isTop && one.hooks !== null);
  }

  // Hooks

  function keep(make) {
    if (!current) throw new Error("Hooks are for components while they render.");
    const hooks = current.hooks;
    if (hook === hooks.length) hooks.push(make(current));
    return hooks[hook++];
  }

  function useState(first) {
    const kept = keep(one => {
      const state = { value: typeof first === "function" ? first() : first };
      state.set = value => {
        if (typeof value === "function") value = value(state.value);
        if (Object.is(value, state.value)) return;
        state.value = value;
        invalidate(one);
      };
      return state;
    });
    return [kept.value, kept.set];
  }

  function useMemo(make, uses) {
    const kept = keep(() => ({ isMemo: true, uses: null, value: undefined }));
    if (!kept.uses || !uses || !isSameList(kept.uses, uses)) {
      kept.value = make();
      kept.uses = uses || null;
    }
    return kept.value;
  }

  function useEffect(work, uses) {
    const kept = keep(one => ({ one, uses: null, work: null, leave: null }));
    if (kept.uses && uses && isSameList(kept.uses, uses)) return;
    kept.uses = uses || null;
    if (!kept.work) effects.push(kept);
    kept.work = work;
  }

  function useRef(first) {
    return keep(() => ({ current: first === undefined ? null : first }));
  }

  /** The value of a global; the component renders again when it changes. */
  function useGlobal(name) {
    const kept = keep(() => ({ global: null }));
    if (kept.global !== name) {
      if (kept.global) readers.get(kept.global).delete(current);
      kept.global = name;
      if (!readers.has(name)) readers.set(name, new Set());
      readers.get(name).add(current);
    }
    return host.global(name);
  }

  function invalidate(one) {
    if (one.isDirty || one.isGone) return;
    one.isDirty = true;
    dirty.push(one);
    host.wake();
  }

  /** Any component and any memo may hold a text, so a new language renders them all again. */
  function invalidateAll(one) {
    if (one.hooks) {
      for (const kept of one.hooks) if (kept.isMemo) kept.uses = null;
      invalidate(one);
    }
    for (const kid of one.kids) invalidateAll(kid);
  }

  // What the host calls

  function tick(changed, now, budget) {
    for (const name of changed) {
      if (name === "language" && elements.has(0)) invalidateAll(elements.get(0));
      for (const one of readers.get(name) || []) invalidate(one);
    }
    runTimers(now);
    dirty.sort((a, b) => a.depth - b.depth); // who renders first may spare others the work
    const start = host.clock();
    let done = 0;
    while (done < dirty.length && (done === 0 || host.clock() - start < budget)) {
      const one = dirty[done++];
      if (one.isDirty && !one.isGone) render(one);
    }
    dirty = dirty.slice(done);
    commit();
    if (dirty.length > 0) host.wake();
  }

  function commit() {
    arrange();
    const due = effects;
    effects = [];
    for (const effect of due) {
      const { one, work } = effect;
      effect.work = null;
      if (one.isGone) continue;
      if (effect.leave) guard(effect.leave, nameOf(one));
      const leave = guard(work, nameOf(one));
      effect.leave = typeof leave === "function" ? leave : null;
    }
  }

  function dispatch(id, name, value) {
    const one = elements.get(id);
    const listener = one && one.node.props[name];
    if (typeof listener === "function") guard(() => listener(value), nameOf(one) + " " + name);
  }

  function guard(work, where) {
    try {
      return work();
    } catch (error) {
      report(error, where);
    }
  }

  function report(error, where) {
    const isError = error instanceof Error;
    host.report(isError ? error.name + ": " + error.message : String(error), isError && error.stack ? String(error.stack) : "", where);
  }

  function nameOf(one) {
    while (one && !one.hooks) one = one.parent;
    return one ? one.node.type.name || "a component" : "the page";
  }

  // Timers

  function addTimer(work, milliseconds, repeats) {
    const wait = Math.max(0, Number(milliseconds) || 0) / 1000;
    const timer = { id: ++lastTimer, work, due: host.now() + wait, every: repeats ? Math.max(wait, 0.001) : 0 };
    timers.push(timer);
    host.wakeAt(timer.due);
    return timer.id;
  }

  function clearTimer(id) {
    timers = timers.filter(timer => timer.id !== id);
  }

  function runTimers(now) {
    if (timers.length === 0) return;
    const due = timers.filter(timer => timer.due <= now).sort((a, b) => a.due - b.due || a.id - b.id);
    for (const timer of due) {
      if (!timers.includes(timer)) continue; // another one cleared it
      if (timer.every > 0) timer.due = Math.max(timer.due + timer.every, now);
      else clearTimer(timer.id);
      guard(timer.work, "a timer");
    }
    for (const timer of timers) host.wakeAt(timer.due);
  }

  function handleOf(one) {
    const call = name => value => host.call(one.id, name, value);
    return { rect: call("rect"), focus: call("focus"), select: call("select"), scrollTo: call("scrollTo") };
  }

  /** Shows a component as the whole page. */
  function mount(component) {
    const top = { node: h("page"), key: 0, parent: null, depth: 0, id: 0, kids: [], order: [], hooks: null, isGone: false };
    elements.set(0, top);
    reconcile(top, [h(component)]);
    commit();
  }

  Object.assign(globalThis, {
    h, mount, useState, useMemo, useEffect, useRef, useGlobal,
    useCallback: (work, uses) => useMemo(() => work, uses),
    setTimeout: (work, milliseconds) => addTimer(work, milliseconds, false),
    setInterval: (work, milliseconds) => addTimer(work, milliseconds, true),
    clearTimeout: clearTimer,
    clearInterval: clearTimer,
    console: { log: (...words) => host.log(words.join(" ")), error: (...words) => host.report(words.join(" "), "", "the page") },
  });

  return { tick, dispatch };
});
