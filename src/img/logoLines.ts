/** An open book. Its spine is longer than the pages, so that it looks like a T. */
const MARK = 'M16 9.5C12.5 6.5 8 5.5 3 5.5v6.5c5 0 9.5 1 13 4 3.5-3 8-4 13-4V5.5c-5 0-9.5 1-13 4zM16 16v11';
const WORD = [
  'M42 7.5h14M49 7.5V25',
  'M60.5 18.7h10.5a5.3 5.3 0 1 0-1.7 4.3',
  'M75.5 13l4.7 12L85 13',
  'M90.5 25V13M90.5 18.5c0-3.4 1.8-5.5 5-5.5',
  'M100.5 25V13M100.5 7.6v.1',
  'M106.5 25V13M106.5 18.2a5 5 0 0 1 10 0V25',
].join('');

export const LOGO = { width: 120, height: 32, mark: MARK, word: WORD };
