const jwk = (x: string, y: string, d: string) => ({ kty: 'EC', crv: 'P-256', x, y, d });

/**
 * Made with OpenSSL and Node's WebCrypto, not with the app's own libraries. The points that Sara
 * shares with the two others differ in the sign of their second coordinate.
 */
export const KEYS = {
  sara: jwk(
    '6WSxLKZFh7LgbHvSNRb5SzqXbdDOUoUQguYtWrFCb2I',
    'lQuuhLd6mVTiUqu_tO-_Axh2CVkbQc6Tgc2cUxgrWL0',
    'Om1kwkz4C2nM2jdlBAZGfoJmZntQz9C5hL6zZRsSntc',
  ),
  even: jwk(
    'veg7jXdFCRfA2uTiNBrhi7Bi1BkdCPav49zlQRwOwXQ',
    't6gdGhi6sVLWgtLLMmb-DisU8S1osSj2XOKOTh7ogXs',
    'aYdQoJuTQzd0bwlzRIFn82TK4TLi-LMnrkkT5bVEUCk',
  ),
  odd: jwk(
    'mcG8FtveTcbV4tOq7JSDjFSigDQdQMpXCroJb0sBAHI',
    '2tgo0-EamHZjpz7wWQvDRDCeP7KqmMimkXCZCA7pEZc',
    '935v9AF0MLSx8ppu2AZE-RXKD21W7ATYzVsfP37Ubf4',
  ),
};

export const DIRECT = {
  conversationId: 'گفتگو-7',
  text: 'سلام 🐟',
  envelopes: {
    even: 'e2e1:7DgGPIgfCl7f72pS:Bf+i5FyTvsvh1Prmcc0bw4ziiBKrnLq9cG79Jno=',
    odd: 'e2e1:mQy469CvtxUNpFOi:QziE4+DUV2ybHK47vNcck+m5i6318tFquoSHNp4=',
  },
};

/** A group that Sara made, its key wrapped for "odd". */
export const GROUP = {
  conversationId: 'group-1',
  key: 'gsHPcfJU+eHp4e6G6h/dPs7+H7RQkLgHqDBbP0KqPlA=',
  wrapped:
    'e2e1:UOch5JwBPwDGLPWf:rMrdzazCp39iBhGRvqwd0aqRtQ44PD6JcW5Ek13ceKHwUXAdJIKBpKoChYxnPFyUWO4xefukOdDFrdLS',
};
