/*
 * Builds a request handler that answers with a small styled page made of a title and some content,
 * which is inserted as HTML.
 */
import { Colors } from '@/config/Colors';
import type { HttpHandler } from '../http';
import { webPage } from '../letters';

/**
 * `pre-line` shows the line breaks of the text in paragraphs and details, and links look like wide
 * buttons.
 */
const STYLE = `body{margin:0;padding:20px;font:15px/1.6 Roboto,sans-serif;color:${Colors.DarkGray};background:${Colors.Background1}}
h1{font-size:20px;color:${Colors.Trousers}}p,details{margin:10px 0;padding:12px 16px;border-radius:14px;background:white;white-space:pre-line}
summary{font-weight:bold}a{display:block;margin:12px 0;padding:9px;border:1px solid;border-radius:22px;text-align:center;text-decoration:none;color:${Colors.Trousers}}`;

/** A simple page that replaces one of another website. */
export const plainPage =
  (title: string, content: string): HttpHandler =>
  () =>
    webPage(`<title>${title}</title><style>${STYLE}</style><h1>${title}</h1>${content}`);
