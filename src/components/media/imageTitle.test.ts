/*
 * Checks which title a picture gets from its address, including addresses without a file name.
 */
import { expect, it } from 'vitest';
import { imageTitle } from './imageTitle';

// `JPG` in capitals and `heic` don't match the file name pattern, so they test the fallback: cut
// off the query and take the last part of the path.
it.each([
  ['file:///cache/my.photo.png', 'my.photo.png'],
  ['file:///cache/scan.jpeg?width=200', 'scan.jpeg'],
  ['file:///cache/IMG_0001.JPG', 'IMG_0001.JPG'],
  ['file:///cache/IMG_0002.heic?v=1', 'IMG_0002.heic'],
  ['content://media/images/42', '42'],
  ['blob:http://localhost/1d4c', '圖片'],
])('calls the picture at %s %s', (uri, title) => expect(imageTitle(uri)).toBe(title));
