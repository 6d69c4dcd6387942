/** The key of one open page, from `usePageKey()`. Pages hand it on as `go_back_key`. */
export type PageKey = string;
