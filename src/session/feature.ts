import type { Feature } from '../core/feature';
import { onboardingTexts } from './texts/onboarding';
import { faceVerifyTexts } from './texts/faceVerify';
import { authTexts } from './texts/auth';

export const session: Feature = {
  texts: {
    onboarding: () => onboardingTexts,
    faceVerify: () => faceVerifyTexts,
    auth: () => authTexts,
  },
};
