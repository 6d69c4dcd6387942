/*
 * Leaves the drawing of a document to the browser's own viewer.
 */
import type { PdfViewProps } from './PdfView';

const FRAME = { flex: 1, width: '100%', border: 0, background: 'white' } as const;

export const PdfView = ({ url }: PdfViewProps) => <iframe src={url} title={url} style={FRAME} />;
