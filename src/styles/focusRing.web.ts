import { $palette } from './palette';

/** Whoever moves through the app by keyboard sees where they are; a tap or a click leaves no ring. */
export function showFocusRing() {
  const ring = document.createElement('style');
  ring.textContent = `
    [tabindex='0']:focus-visible, a:focus-visible, button:focus-visible { outline: 2px solid ${$palette.black2}; outline-offset: 2px; box-shadow: 0 0 0 5px ${$palette.white}; }
    input:focus, textarea:focus, [role='dialog']:focus, [tabindex='-1']:focus { outline: none; box-shadow: none; }
  `;
  document.head.append(ring);
}
