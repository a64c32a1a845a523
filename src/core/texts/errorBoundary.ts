/**
 * Title and message for an unexpected failure; textsIn finds them in FRAME_TEXTS before it looks
 * at any feature.
 */
export const errorBoundaryTexts = {
  'errorBoundary.message': [
    'خطای نامشخص. لطفاً دوباره تلاش کنید.',
    'Something went wrong. Please try again.',
  ],
  'errorBoundary.title': ['مشکلی پیش آمد', 'Something went wrong'],
} as const;
