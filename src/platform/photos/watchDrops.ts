/** Takes files that are dropped on the window. Frames would swallow them: they let go while files are dragged. */
export function watchDrops(take: (files: File[]) => void): () => void {
  const seeThrough = document.createElement('style');
  seeThrough.textContent = 'iframe { pointer-events: none !important }';

  const over = (event: DragEvent) => {
    if (!event.dataTransfer?.types.includes('Files')) return;
    event.preventDefault();
    document.head.append(seeThrough);
  };
  const leave = (event: DragEvent) => {
    if (event.relatedTarget === null) seeThrough.remove();
  };
  const drop = (event: DragEvent) => {
    seeThrough.remove();
    const files = [...(event.dataTransfer?.files ?? [])];
    if (files.length === 0) return;
    event.preventDefault();
    take(files);
  };

  window.addEventListener('dragover', over);
  window.addEventListener('dragleave', leave);
  window.addEventListener('drop', drop);
  return () => {
    seeThrough.remove();
    window.removeEventListener('dragover', over);
    window.removeEventListener('dragleave', leave);
    window.removeEventListener('drop', drop);
  };
}
