/** Runs in the viewer page, after the renderer and the constants BASE64 and TITLE. It is text: Hermes keeps no source. */
export const VIEWER_SCRIPT = `
const column = document.getElementById("pages");
const indicator = document.getElementById("indicator");
const overlay = document.getElementById("overlay");
const states = [];
let hideTimer, resizeTimer, framePending = false;

// Where a web view allows no worker, the same script runs in the page and the renderer finds it there.
async function startWorker() {
  const source = document.getElementById("worker-source").textContent;
  try {
    const worker = new Worker(URL.createObjectURL(new Blob([source], { type: "text/javascript" })));
    await new Promise((resolve, reject) => {
      worker.addEventListener("message", resolve, { once: true });
      worker.addEventListener("error", reject, { once: true });
    });
    pdfjsLib.GlobalWorkerOptions.workerPort = worker;
  } catch (error) {
    document.head.append(Object.assign(document.createElement("script"), { textContent: source }));
  }
}

function fitBox(state) {
  state.wrapper.style.height = Math.round((state.wrapper.clientWidth || 1) * state.aspect) + "px";
}

// On iOS the window's inner height shrinks to what a zoomed page shows, and the boxes' places do not.
function screenHeight() {
  return document.documentElement.clientHeight;
}

function isWithin(box, screens) {
  return box.bottom > -screens * screenHeight() && box.top < (screens + 1) * screenHeight();
}

async function renderPage(state) {
  const width = state.wrapper.clientWidth;
  if (state.rendered || state.rendering || width === 0) return;
  state.rendering = true;
  try {
    const quality = Math.min(2.5, Math.max(1.5, devicePixelRatio || 1));
    const viewport = state.page.getViewport({ scale: (width / state.baseWidth) * quality });
    const canvas = document.createElement("canvas");
    canvas.width = Math.floor(viewport.width);
    canvas.height = Math.floor(viewport.height);
    await state.page.render({ canvasContext: canvas.getContext("2d", { alpha: false }), viewport }).promise;
    state.wrapper.replaceChildren(canvas);
    state.wrapper.classList.add("painted");
    state.rendered = true;
    // The reader may have left while the page was being painted.
    if (!isWithin(state.wrapper.getBoundingClientRect(), 2.5)) unrenderPage(state);
  } catch (error) {
    // The placeholder stays, and the next pass tries again.
  } finally {
    state.rendering = false;
  }
}

function unrenderPage(state) {
  if (!state.rendered) return;
  // iOS counts a canvas against its memory limit until it is shrunk.
  state.wrapper.firstChild.width = 0;
  state.wrapper.replaceChildren();
  state.wrapper.classList.remove("painted");
  state.rendered = false;
}

function updateVisible() {
  let current = 1, mostVisible = -Infinity;
  for (const state of states) {
    const box = state.wrapper.getBoundingClientRect();
    if (isWithin(box, 1)) renderPage(state);
    else if (!isWithin(box, 2.5)) unrenderPage(state);
    const visible = Math.min(box.bottom, screenHeight()) - Math.max(box.top, 0);
    if (visible > mostVisible) {
      mostVisible = visible;
      current = state.index;
    }
  }
  indicator.textContent = current + " / " + states.length;
  indicator.classList.add("shown");
  clearTimeout(hideTimer);
  hideTimer = setTimeout(() => indicator.classList.remove("shown"), 1100);
}

function onScroll() {
  if (framePending) return;
  framePending = true;
  requestAnimationFrame(() => {
    framePending = false;
    updateVisible();
  });
}

function onResize() {
  clearTimeout(resizeTimer);
  resizeTimer = setTimeout(() => {
    states.forEach(fitBox);
    states.forEach(unrenderPage);
    updateVisible();
  }, 200);
}

async function init() {
  if (!BASE64) throw new Error("No se encontró contenido para mostrar.");
  const text = atob(BASE64);
  const data = new Uint8Array(text.length);
  for (let at = 0; at < text.length; at++) data[at] = text.charCodeAt(at);
  await startWorker();
  // With evaluation on, this version of the renderer runs script hidden in a document's fonts.
  const pdf = await pdfjsLib.getDocument({ data, isEvalSupported: false }).promise;

  column.setAttribute("aria-label", TITLE);
  for (let index = 1; index <= pdf.numPages; index++) {
    const page = await pdf.getPage(index);
    const { width, height } = page.getViewport({ scale: 1 });
    const wrapper = Object.assign(document.createElement("div"), { className: "page" });
    wrapper.setAttribute("role", "img");
    wrapper.setAttribute("aria-label", "Página " + index);
    column.append(wrapper);
    const state = { index, page, wrapper, baseWidth: width, aspect: height / width, rendered: false, rendering: false };
    fitBox(state);
    states.push(state);
  }

  overlay.hidden = true;
  updateVisible();
  addEventListener("scroll", onScroll, { passive: true });
  addEventListener("resize", onResize);
}

init().catch((error) => {
  overlay.classList.add("failed");
  document.getElementById("overlay-text").textContent = (error && error.message) || "No se pudo abrir el documento.";
});
`;
