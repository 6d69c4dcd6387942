// Browsers have what the ciphers need.
export {};
