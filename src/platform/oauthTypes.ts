export interface CodeRequest {
  /** Without a query: that goes into `extraParams`. */
  authorizationEndpoint: string;
  clientId: string;
  /** Where phones return. Browsers return to the page `/auth/redirect.html`. */
  appRedirect: string;
  extraParams?: Record<string, string>;
  /** On unless the server knows no verifiers. */
  usePKCE?: boolean;
}

export interface CodeAnswer {
  code: string;
  redirectUri: string;
  codeVerifier?: string;
}
