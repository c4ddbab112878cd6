/**
 * The look of the PDF viewer page, tied to the ids in its HTML and to the classes its script
 * switches. A page's box is grey until "painted" turns it white, and its canvas is scaled to the
 * box's width whatever its pixel count. The indicator fades in with "shown" and lets touches
 * through. The overlay's own display would override the hidden attribute, so a separate rule takes
 * it away; with "failed" it stays and loses its spinner.
 */
export const VIEWER_STYLES = `
:root { color-scheme: dark; }
* { box-sizing: border-box; }
body { margin: 0; background: #0a0a0b; color: #fff; font-family: system-ui, -apple-system, Roboto, sans-serif; }

#pages {
  display: flex; flex-direction: column; align-items: center; gap: 12px;
  padding: 12px 8px calc(40px + env(safe-area-inset-bottom));
}
.page {
  width: 100%; max-width: 860px; overflow: hidden; border-radius: 6px;
  background: #e6e7ea; box-shadow: 0 4px 18px rgba(0, 0, 0, 0.5);
}
.page.painted { background: #fff; }
.page canvas { display: block; width: 100%; height: auto; }

#indicator {
  position: fixed; z-index: 1; left: 50%; bottom: calc(18px + env(safe-area-inset-bottom));
  transform: translateX(-50%); padding: 7px 14px; border-radius: 999px;
  background: rgba(20, 20, 22, 0.85); font-size: 13px; font-weight: 600; font-variant-numeric: tabular-nums;
  opacity: 0; transition: opacity 0.25s; pointer-events: none;
}
#indicator.shown { opacity: 1; }

#overlay {
  position: fixed; z-index: 2; inset: 0; display: flex; flex-direction: column; align-items: center;
  justify-content: center; gap: 16px; background: #0a0a0b; color: #9a9ca3; font-size: 14px;
}
#overlay[hidden], #overlay.failed .spinner { display: none; }
#overlay.failed #overlay-text { max-width: 280px; color: #ff9b9b; line-height: 1.45; text-align: center; }
.spinner {
  width: 36px; height: 36px; border: 3px solid rgba(255, 255, 255, 0.15); border-top-color: rgb(0, 255, 209);
  border-radius: 50%; animation: turn 0.9s linear infinite;
}
@keyframes turn { to { transform: rotate(360deg); } }
`;
