import { showPhoneFrame } from '@/platform/phoneFrame'

// The frame's own window runs the app; the page around it needs none of its code.
if (!showPhoneFrame()) require('@/core/app/main')
