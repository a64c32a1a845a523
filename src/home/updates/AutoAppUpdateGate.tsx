export function AutoAppUpdateGate() {
  return null;
}
